namespace GameUI;

/// <summary>While it is on, a fallen team is revived for gems at once. It is off at the start of each fight.</summary>
public sealed class WorldBossAutoBuyLifeButton : Singleton<WorldBossAutoBuyLifeButton>, IPointerClick
{
    public SceneObject goActive;

    public bool isAuto { get; private set; }

    public void OnPointerClick(PointerEvent e)
    {
        if (Client.WorldBoss.GetAutoReviveFunc() is { Unlocked: false } locked)
            TextTip.Show(locked.Description);
        else
            goActive.Active = isAuto = !isAuto;
    }
}
