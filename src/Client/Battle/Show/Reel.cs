namespace Game;

/// <summary>A blow throws a great demon back, and he sways until he stands firm again. Only a great skill makes him stagger.</summary>
sealed class Reel(Beat beat) : Movement
{
    /// <summary>What a light blow and a hard one do to him, as a share of what a great skill does.</summary>
    const float Light = .35f, Hard = .7f;

    /// <summary>Degrees by which that throws him over, and how limp it makes him for each metre of room.</summary>
    const float Over = 26, Limp = .67f;

    /// <summary>How fast he sways, and how fast that ends.</summary>
    const float Swaying = 4.7f, Ending = 2.2f, Lasts = 1.6f;

    /// <summary>The seconds in which he is thrown away from the blow, and in which he then comes back.</summary>
    const float Thrown = .16f, Returning = .9f;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Lasts;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        const float pain = .5f;
        if (!beat.HasLanded)
            return seen;
        var (since, weight) = (beat.SinceBlow, beat.WoundOf(actor)?.Weight ?? 0);
        var force = beat.Skill is { } ? 1 : Maths.Blend(Light, Hard, weight);
        var sway = MathF.Exp(-Ending * since) * MathF.Cos(Swaying * since) * Maths.Step(0, Beat.Stop, since);
        var away = ((actor.Home - beat.From) with { Y = 0 }).Normalized * force;
        return seen with
        {
            At = seen.At + away * (actor.Room * During(since, Lasts, rises: Thrown, falls: Returning)),
            Acting = seen.Acting with
            {
                Lean = seen.Acting.Lean + actor.InWorld(away) * (Over * sway),
                Bent = actor.InWorld(away) * (actor.Room * Limp * During(since, Lasts, rises: Thrown, falls: Lasts - Thrown)),
                Face = since < pain ? "squeeze" : seen.Acting.Face,
            },
        };
    }
}
