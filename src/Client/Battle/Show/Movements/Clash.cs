namespace Game;

/// <summary>Both rush at each other, and their weapons meet. Neither gives way, so each returns to his mark.</summary>
sealed class Clash(Beat beat) : Movement
{
    /// <summary>How many metres are left between them, so that no blade goes through a face, and the seconds in which they push.</summary>
    const float Apart = 1.75f, Pushing = .32f, Returning = .2f;

    static readonly AnimationClip parry = AnimationClip.Find("act", "parry")!;

    public override bool IsOver => beat.SinceBlow > Pushing + Returning;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var foe = beat.Striker == actor ? beat.Target : beat.Striker;
        var way = foe.Home - actor.Home;
        var share = beat.HasLanded ? Maths.Step(Pushing + Returning, Pushing, beat.SinceBlow) : Maths.Step(.16f, 0, beat.UntilBlow);
        return seen with
        {
            At = seen.At + way.Normalized * (Math.Max(0, way.Length - Apart) / 2 * share),
            Acting = seen.Acting with { Clip = parry, Time = 0, Fade = .08f, Waits = false, Face = "fierce" },
        };
    }
}
