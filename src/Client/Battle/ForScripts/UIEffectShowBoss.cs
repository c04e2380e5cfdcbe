namespace GameUI;

/// <summary>Plays the entrance of a boss, also while the fight is paused.</summary>
public class UIEffectShowBoss : Component
{
    public Animator animator;

    public void ShowBossTip()
    {
        animator.GameTime = false;
        animator.Play("ShowBoss");
    }
}
