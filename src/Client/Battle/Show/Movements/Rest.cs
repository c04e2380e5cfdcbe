namespace Game;

/// <summary>Somebody who has fallen sits, tired, and looks past the viewer to the others.</summary>
sealed class Rest(AnimationClip slump) : Movement
{
    /// <summary>The pace at which he sits down, the seconds in which he appears there, and how far he looks inwards, in degrees.</summary>
    const float Pace = 5, Appears = .15f, Inwards = 30;

    public override bool IsOver => false;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        Acting = new(slump, Math.Min(Age * Pace, slump.Length)) { Face = "worried", Weariness = 1 },
        Turned = actor.TurnToViewer + Inwards * MathF.Sign(actor.Home.X),
        Alpha = Maths.Step(0, Appears, Age),
    };
}
