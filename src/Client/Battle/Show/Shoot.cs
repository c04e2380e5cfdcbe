namespace Game;

/// <summary>The striker draws back and throws a thing of his own at the target from where he stands, so that it arrives when the beat lands.</summary>
sealed class Shoot(Beat beat, AnimationClip swing) : Movement
{
    /// <summary>The seconds for which it flies.</summary>
    public const float Flight = .3f;

    /// <summary>How far he draws back before, and the seconds for which one sees him afterwards.</summary>
    const float Back = .25f, Drawing = .15f, Stays = .4f;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Stays;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var thrown = beat.HasLanded ? Flight + beat.SinceBlow : Flight - beat.UntilBlow;
        var back = Back * Maths.Step(0, Drawing, Age) * Maths.Step(0, -Drawing, thrown);
        return seen with
        {
            At = seen.At - (beat.Target.Home - seen.At).Normalized * back,
            Acting = seen.Acting with { Clip = swing, Time = Math.Max(0, swing.Events[0].Time + thrown), Fade = .06f, Waits = false, Face = "fierce" },
            Throws = beat.HasLanded || thrown < 0 ? null : (beat.Target, thrown / Flight),
        };
    }
}
