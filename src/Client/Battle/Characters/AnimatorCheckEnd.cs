namespace Game;

/// <summary>Tells when 90 % of the current animation have played.</summary>
public sealed class AnimatorCheckEnd : Component
{
    public Animator? animator;

    /// <summary>The animator's state and its clip.</summary>
    public Action<string, AnimationClip>? OnAnimatorStateEnd;

    float _lastNormalizedTime;
    bool thisAnimAlreadyEnd;

    protected override void OnStarted()
    {
        if (!animator)
            animator = Object.Get<Animator>();
    }

    protected override void OnFrame()
    {
        var time = animator!.NormalizedTime;
        if (time < .9f || time < _lastNormalizedTime) // Another animation, which may be short enough to end within this frame.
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
