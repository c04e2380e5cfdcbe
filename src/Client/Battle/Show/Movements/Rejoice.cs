namespace Game;

/// <summary>A winner cheers to the viewer in his own way.</summary>
/// <param name="lasts">After how many seconds he goes on, if he does.</param>
sealed class Rejoice(AnimationClip joy, float lasts = float.PositiveInfinity) : Movement
{
    const float Turning = .2f;

    readonly float begun = RandomStream.Looks.Value * joy.Length; // Side by side in step, they would seem drilled.

    public override bool IsOver => Age > lasts;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        Acting = new(joy, begun + Age) { Fade = .2f, Face = "joy" },
        Turned = actor.TurnToViewer * (float.IsInfinity(lasts) ? 1 : During(Age, lasts, Turning, Turning)),
    };
}
