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

    /// <summary>Where his striker stood, who doesn't stay there.</summary>
    Vector3? from;

    public override bool IsOver => false;

    public override Appearance Add(Actor actor, Appearance seen)
    {
        if (!beat.HasLanded)
            return seen;
        var striker = from ??= beat.Striker.Home;
        var since = Math.Max(0, beat.SinceBlow - Beat.Stop);
        var share = Maths.Clamp01(since / Lands);
        var ahead = Maths.Blend(-Back * Maths.Step(0, Driving, beat.SinceBlow), Ahead * actor.Body.Stature * actor.Size, 1 - (1 - share) * (1 - share));
        return seen with
        {
            At = seen.At + (striker - seen.At).Normalized * ahead + Vector3.Up * (High * Arc(share)),
            Acting = new(dying, since * Pace) { Fade = .05f, Falls = true, Face = "fallen" },
            Alpha = Maths.Step(Faded, Lies, since),
        };
    }
}
