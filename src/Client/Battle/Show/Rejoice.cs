namespace Game;

/// <summary>A winner cheers to the viewer in his own way.</summary>
sealed class Rejoice(AnimationClip joy) : Movement
{
    readonly float begun = RandomStream.Looks.Value * joy.Length; // Side by side in step, they would seem drilled.

    public override bool IsOver => false;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        Acting = new(joy, begun + Age) { Fade = .2f, Face = "joy" },
        Turned = actor.TurnToViewer,
    };
}
