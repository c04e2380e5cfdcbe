namespace GameUI;

/// <summary>Lets a shown model change between its idle animations at random.</summary>
public class CharacterAnimator : Component
{
    const float Interval = 5;

    public Animator? animator;
    public int idleCount = 3;

    protected override void OnEnabled() => CallLater(ChangeAnimator, Interval, Interval);
    protected override void OnDisabled() => Object.CancelCalls(this);

    public void ChangeAnimator()
    {
        if (animator)
            animator.Set("IdleNum", RandomStream.Looks.Range(0, idleCount));
    }

    /// <summary>Clips may call it.</summary>
    public void OnIdleEnd() { }
}
