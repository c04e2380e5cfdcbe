namespace Game;

/// <summary>Both rush at each other, and their weapons meet. Neither gives way, so each returns to his mark.</summary>
sealed class Clash(Beat beat) : Movement
{
    /// <summary>Which share of the way to the other each goes, and the seconds in which they push.</summary>
    const float Near = .13f, Pushing = .32f, Returning = .2f;

    static readonly AnimationClip parry = AnimationClip.Find("act", "parry")!;

    public override bool IsOver => beat.SinceBlow > Pushing + Returning;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var foe = beat.Striker == actor ? beat.Target : beat.Striker;
        var share = beat.HasLanded ? Maths.Step(Pushing + Returning, Pushing, beat.SinceBlow) : Maths.Step(.16f, 0, beat.UntilBlow);
        return seen with
        {
            At = seen.At + (foe.Home - actor.Home) * (Near * share),
            Acting = seen.Acting with { Clip = parry, Time = 0, Fade = .08f, Waits = false, Face = "fierce" },
        };
    }
}
