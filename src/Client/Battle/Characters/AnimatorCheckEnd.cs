namespace Game;

/// <summary>Reports when the current animation has played to 90 %.</summary>
[EvenSteps]
public sealed class AnimatorCheckEnd : Component
{
    public Animator? animator;

    /// <summary>Receives the name of the animator's state and its clip.</summary>
    public Action<string, AnimationClip>? OnAnimatorStateEnd;

    float _lastNormalizedTime;
    bool thisAnimAlreadyEnd;

    protected override void OnStarted()
    {
        if (!animator)
            animator = Object.Get<Animator>();
    }

    protected override void OnFrame() => Check();

    internal void Check()
    {
        var time = animator!.NormalizedTime;
        if (time < .9f || time < _lastNormalizedTime) // A new animation has started; it may be short enough to end within this frame.
            thisAnimAlreadyEnd = false;
        _lastNormalizedTime = time;
        if (time < .9f || thisAnimAlreadyEnd)
            return;
        thisAnimAlreadyEnd = true;
        var clip = animator.CurrentClip;
        if (clip)
            OnAnimatorStateEnd?.Invoke(animator.State, clip);
    }
}
