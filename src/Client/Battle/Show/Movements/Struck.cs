namespace Game;

/// <summary>The target is squashed by the blow for a moment, flies back from it, the farther the heavier it was, and catches himself.</summary>
sealed class Struck(Beat beat) : Movement
{
    /// <summary>How high the heaviest blow throws him, and the seconds until he lands and until he is back at his mark.</summary>
    const float High = .55f, Lands = .34f, Returns = .75f;

    /// <summary>What even the lightest one does.</summary>
    const float Least = .35f;

    static int reeling;
    readonly int way = reeling++;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Beat.Stop + Returns;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        if (!beat.HasLanded)
            return seen with { Acting = seen.Acting with { Waits = false, Face = "stern" } };
        var since = beat.SinceBlow - Beat.Stop;
        var (away, force) = ((seen.At - beat.Striker.Home).Normalized, Maths.Blend(Least, 1, beat.Wounds.TryGetValue(actor, out var hit) ? hit.Weight : 1));
        var flown = During(since, Returns, rises: Lands / 2, falls: Returns - Lands);
        var inAir = Maths.Clamp01(since / Lands);
        return seen with
        {
            At = seen.At + away * (actor.Room * force * flown) + Vector3.Up * (High * force * force * Arc(inAir)),
            Acting = seen.Acting with
            {
                Waits = false, Face = "hurt", Crushed = since < 0 ? 1 : 0, IsInAir = since > 0 && inAir < 1,
                Bent = actor.InWorld(away) * (force * During(since + Beat.Stop, Returns, rises: Beat.Stop, falls: Returns - Lands)), Reeling = way,
                Crouches = inAir < 1 ? 0 : Maths.Step(Returns, Lands, since), Weariness = Maths.Step(Returns, Lands, since),
            },
        };
    }
}
