namespace Game;

/// <summary>The caster lets his skill break out of him, from where he stands.</summary>
sealed class Cast(Beat beat, AnimationClip cast) : Movement
{
    /// <summary>How high he rises for it, and the seconds in which he comes down with it.</summary>
    const float High = .35f, Falling = .15f, Stays = .7f;

    public override bool IsOver => beat.UntilBlow < -Stays;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        At = seen.At + Vector3.Up * (High * Maths.Step(0, Falling * 2, Age) * Maths.Step(0, Falling, beat.UntilBlow)),
        Acting = seen.Acting with { Clip = cast, Time = cast.Events[0].Time - beat.UntilBlow, Waits = false, IsInAir = beat.UntilBlow > 0, Face = "fierce" },
    };
}
