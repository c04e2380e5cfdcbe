namespace Game;

/// <summary>The striker keeps his distance and throws a thing of his own at the target, so that it arrives when the beat lands.</summary>
sealed class Shoot(Beat beat, AnimationClip swing) : Movement
{
    /// <summary>The seconds for which it flies.</summary>
    public const float Flight = .3f;

    /// <summary>The seconds in which he steps back to see it fly, for which he then stays there, and in which he returns.</summary>
    const float Back = .2f, Stays = .25f, Returning = .25f;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Stays + Returning;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var thrown = beat.HasLanded ? Flight + beat.SinceBlow : Flight - beat.UntilBlow;
        var back = actor.Room * Maths.Step(0, Back, Age) * (beat.HasLanded ? Maths.Step(Stays + Returning, Stays, beat.SinceBlow) : 1);
        return seen with
        {
            At = seen.At - (beat.Target.Home - seen.At).Normalized * back,
            Acting = seen.Acting with { Clip = swing, Time = Math.Max(0, swing.Events[0].Time + thrown), Fade = .06f, Waits = false, Face = "fierce" },
            Throws = beat.HasLanded || thrown < 0 ? null : (beat.Target, thrown / Flight),
        };
    }
}
