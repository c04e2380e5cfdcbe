namespace Game;

/// <summary>Tells when 90 % of the current animation have played.</summary>
public sealed class AnimatorCheckEnd : Component
{
    public Animator? animator;

    /// <summary>The animator's state and its clip.</summary>
    public Action<string, AnimationClip>? OnAnimatorStateEnd;
}
