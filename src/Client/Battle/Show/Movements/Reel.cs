namespace Game;

/// <summary>A blow throws a great demon back, and he sways until he stands firm again. Only a great skill makes him stagger.</summary>
sealed class Reel(Beat beat) : Movement
{
    /// <summary>What a light blow and a hard one do to him, as a share of what a great skill does.</summary>
    const float Light = .4f, Hard = .7f;

    /// <summary>Degrees by which that throws him over, and how limp it makes him for each metre of room.</summary>
    const float Over = 30, Limp = .67f;

    /// <summary>From before one hardly sees him lean back, so a blow also throws him aside: how much farther than back, and by how many degrees it turns him.</summary>
    const float Aside = 1.4f, Turns = 26;

    /// <summary>How fast he sways, and how fast that ends.</summary>
    const float Swaying = 4.7f, Ending = 2.2f, Lasts = 1.6f;

    /// <summary>The seconds in which he is thrown away from the blow, and in which he then comes back.</summary>
    const float Thrown = .16f, Returning = .9f;

    /// <summary>From where the blow came. His striker doesn't stay there.</summary>
    Vector3? from;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Lasts;
    public override bool GoesOn => true;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        const float pain = .5f, scratch = .15f;
        if (!beat.HasLanded)
            return seen;
        var (since, weight) = (beat.SinceBlow, beat.Wounds.GetValueOrDefault(actor).Weight);
        var force = beat.Skill is { } ? 1 : Maths.Blend(Light, Hard, weight);
        var sway = MathF.Exp(-Ending * since) * MathF.Cos(Swaying * since) * Maths.Step(0, Beat.Stop, since);
        var away = ((actor.Home - (from ??= beat.From)) with { Y = 0 }).Normalized * force;
        var side = away.X < 0 ? -1 : 1;
        var over = actor.InWorld((away + Vector3.Right * (side * Aside * force)).Normalized) * force;
        return seen with
        {
            At = seen.At + away * (actor.Room * During(since, Lasts, rises: Thrown, falls: Returning)),
            Turned = seen.Turned - side * Turns * force * sway,
            Acting = seen.Acting with
            {
                Lean = seen.Acting.Lean + over * (Over * sway),
                Bent = seen.Acting.Bent + over * (actor.Room * Limp * During(since, Lasts, rises: Thrown, falls: Lasts - Thrown)),
                Face = since < pain && (beat.Skill is { } || weight >= scratch) ? "squeeze" : seen.Acting.Face,
            },
        };
    }
}
