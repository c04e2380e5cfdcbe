namespace Game;

/// <summary>A blow takes whom it fells off his feet. He comes to lie on his mark, and fades before somebody else needs it.</summary>
sealed class Fall(Beat beat, AnimationClip dying) : Movement
{
    /// <summary>How high he flies, how far his feet slide ahead for a height of 1, the seconds until he lies, and the pace of his clip.</summary>
    const float High = .7f, Ahead = .95f, Lands = .5f, Pace = 1.2f;

    /// <summary>How far the blow first drives him back, so that one sees both faces while all stands still, and the seconds for that.</summary>
    const float Back = .5f, Driving = .04f;

    /// <summary>The seconds after which he begins to fade, and has.</summary>
    const float Lies = .85f, Faded = 1.3f;

    /// <summary>How many degrees he looks past the viewer at least when he lies. From high above, one who lies towards the viewer would seem to stand.</summary>
    const float Across = 80;

    /// <summary>Where his striker stood, who doesn't stay there, and how far he looked past the viewer then.</summary>
    (Vector3 Striker, float Turn)? from;

    public override bool IsOver => false;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        if (!beat.HasLanded)
            return seen;
        var (striker, turn) = from ??= (beat.Striker.Home, -actor.TurnToViewer);
        var since = Math.Max(0, beat.SinceBlow - Beat.Stop);
        var share = Maths.Clamp01(since / Lands);
        var slides = 1 - (1 - share) * (1 - share);
        var lying = MathF.CopySign(MathF.Max(MathF.Abs(turn), Across), turn);
        var (sin, cos) = MathF.SinCos(lying * Maths.ToRadians);
        var back = (seen.At - striker).Normalized * (Back * Maths.Step(0, Driving, beat.SinceBlow));
        var ahead = new Vector3(-sin, 0, -cos) * (Ahead * actor.Body.Stature * actor.Size);
        return seen with
        {
            At = seen.At + Maths.Blend(back, ahead, slides) + Vector3.Up * (High * Arc(share)),
            Turned = seen.Turned + actor.TurnToViewer + Maths.Blend(turn, lying, slides),
            Acting = new(dying, since * Pace) { Fade = .05f, Falls = true, Face = "fallen" },
            Alpha = Maths.Step(Faded, Lies, since),
        };
    }
}
