namespace Game;

/// <summary>Somebody plays a clip for the viewer, at a pace of its own, until he does something else.</summary>
sealed class Enact(AnimationClip clip, float pace) : Movement
{
    public override bool IsOver => false;

    public override Appearance Add(Actor actor, Appearance seen) => seen with
    {
        Turned = seen.Turned + actor.TurnToViewer,
        Acting = seen.Acting with { Clip = clip, Time = Age * pace, Fade = .3f, Waits = false, Watched = null },
    };
}
