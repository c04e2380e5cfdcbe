namespace Game;

/// <summary>The caster lets his skill break out of him. It carries him ahead, so he steps back first.</summary>
sealed class Cast(Beat beat, AnimationClip cast) : Movement
{
    /// <summary>How high he rises for it, and the seconds in which he comes down with it.</summary>
    const float High = .35f, Falling = .15f, Stays = .7f;

    /// <summary>How far he steps back, for a size of 1, and the seconds in which he returns.</summary>
    const float Back = .6f, Returning = .35f;

    public override bool IsOver => beat.UntilBlow < -Stays;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var high = High * Maths.Step(0, Falling * 2, Age) * Maths.Step(0, Falling, beat.UntilBlow);
        var back = beat.IsComing ? Back * actor.Size * Maths.Step(-Stays, Returning - Stays, beat.UntilBlow) : 0; // Until then one sees him alone.
        var away = beat.Helps ? actor.Mark!.LocalPosition - actor.Home : actor.Home - beat.Target.Home; // Who helps leaps at no foe.
        return seen with
        {
            At = seen.At + away.Normalized * back + Vector3.Up * high,
            Acting = seen.Acting with { Clip = cast, Time = cast.Events[0].Time - beat.UntilBlow, Waits = false, IsInAir = beat.UntilBlow > 0, Face = beat.Helps ? "kind" : "fierce" },
        };
    }
}
