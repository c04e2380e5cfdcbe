namespace Game;

/// <summary>Runs an animator only while a camera sees the object.</summary>
public class PauseAnimatorWhenInvisiable : Component
{
    public Animator animator;

    protected override void OnStarted()
    {
        animator.Active = false;
        Object.Get<Renderer>()!.VisibleChanged += visible => animator.Active = visible;
    }
}
