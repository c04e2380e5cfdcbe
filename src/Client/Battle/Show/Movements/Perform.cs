namespace Game;

/// <summary>The caster of a great skill performs it for the viewer, until it breaks out of him.</summary>
sealed class Perform(Beat beat, AnimationClip feat) : Movement
{
    public override bool IsOver => beat.IsComing;

    public override Appearance Add(Actor actor, Appearance seen) =>
        seen with { Acting = seen.Acting with { Clip = feat, Time = Age, Performs = true, Waits = false, Face = "fierce", Watched = null } };
}
