namespace Game;

/// <summary>A blow throws a great demon back, and he sways until he stands firm again. Only a great skill makes him stagger.</summary>
sealed class Reel(Beat beat) : Movement
{
    /// <summary>Degrees by which a light blow, a hard one and a great skill throw him back.</summary>
    const float Light = 8, Hard = 18, Great = 34;

    /// <summary>How fast he sways, and how fast that ends.</summary>
    const float Swaying = 4.7f, Ending = 2.2f, Lasts = 1.6f;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Lasts;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        const float pain = .5f, hard = .8f;
        if (!beat.HasLanded)
            return seen;
        var (since, weight) = (beat.SinceBlow, beat.WoundOf(actor)?.Weight ?? 0);
        var isGreat = beat.Skill is { };
        var sway = MathF.Exp(-Ending * since) * MathF.Cos(Swaying * since) * Maths.Step(0, Beat.Stop, since);
        var away = actor.InWorld((actor.Home - beat.Striker.Home).Normalized);
        return seen with
        {
            Acting = seen.Acting with
            {
                Lean = seen.Acting.Lean + away * (sway * (isGreat ? Great : Maths.Blend(Light, Hard, weight))),
                Face = since < pain && (isGreat || weight >= hard) ? "squeeze" : seen.Acting.Face,
            },
        };
    }
}
