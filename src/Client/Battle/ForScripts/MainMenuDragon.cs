namespace Game;

/// <summary>Lets a creature of a menu scene play its idle motion at intervals.</summary>
public class MainMenuDragon : Component
{
    const float IdleSeconds = 8;

    /// <summary>Seconds until the first time.</summary>
    public float time;
    public float repeatRate;

    Animator animator = null!;

    protected override void OnCreated() => animator = Object.Get<Animator>()!;
    protected override void OnStarted() => CallLater(PlayIdle, time, repeatRate);

    public void PlayIdle()
    {
        animator.Set("idle", true);
        CallLater(PlayStand, IdleSeconds);
    }

    public void PlayStand() => animator.Set("idle", false);
}
