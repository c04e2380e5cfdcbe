namespace Game;

/// <summary>The striker draws back, rushes to the target until his weapon meets him, stands still in the blow, and steps back to his mark.</summary>
sealed class Strike(Beat beat, AnimationClip swing) : Movement
{
    /// <summary>How far he draws back, and the seconds before the blow in which he rushes there.</summary>
    const float Back = .3f, Rushing = .15f;

    /// <summary>The seconds for which he stays before the target after the blow, and in which he then steps back.</summary>
    const float Stays = .22f, Returning = .3f;

    /// <summary>How near he comes at most to somebody as broad as he is. From there one still sees both faces.</summary>
    const float Nearest = 1.6f;

    /// <summary>How high he leaps at the face of somebody who towers over him, for a height of 1 beyond that.</summary>
    const float ToFace = .9f;

    /// <summary>How much farther apart and higher each is than his neighbour when several leap at somebody together, so that none hides another.</summary>
    const float Apart = .6f, Higher = .4f;

    public override bool IsOver => beat.HasMissed || beat.SinceBlow > Beat.Stop + Stays + Returning;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        var way = beat.Target.Home - seen.At;
        var ahead = (actor.IsInMiddle ? way : way with { Z = Math.Max(0, way.Z) }).Normalized; // Who comes from behind the target strikes it from the side, or it would hide him.
        var broader = Math.Max(0, beat.Target.Body.Flank - actor.Body.Flank);
        var there = way - ahead * Math.Min(way.Length, Math.Max(actor.Reach, Nearest) + broader);
        var (left, since) = (Math.Max(0, beat.UntilBlow), beat.SinceBlow - Beat.Stop);
        var share = beat.HasLanded ? Maths.Step(Stays + Returning, Stays, since) : Maths.Step(Rushing, 0, left);
        var back = beat.HasLanded ? 0 : Back * Maths.Step(0, Rushing, Age) * Maths.Step(0, Rushing, left);
        var side = beat.SideOf(actor);
        var high = Math.Max(0, beat.Target.Body.Stature - CharacterRenderer.Towering * actor.Body.Stature) * ToFace + Higher * MathF.Abs(side);
        return seen with
        {
            At = seen.At + (there + Vector3.Right * (Apart * side) + Vector3.Up * high) * share - ahead * back,
            Acting = seen.Acting with
            {
                Clip = swing, Time = swing.Events[0].Time + (beat.HasLanded ? Math.Max(0, since) : -left), Fade = .06f, Waits = false, Face = "fierce",
                IsInAir = high * share > 0,
            },
        };
    }
}
