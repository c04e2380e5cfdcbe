namespace GameUI;

/// <summary>While it is on, a fallen team is revived for gems at once. It is off at the start of each fight.</summary>
public sealed class WorldBossAutoBuyLifeButton : Singleton<WorldBossAutoBuyLifeButton>, IPointerClick
{
    public SceneObject goActive;

    public bool isAuto { get; private set; }

    public void OnPointerClick(PointerEvent e)
    {
        if (FuncLock.Pass(Client.WorldBoss.GetAutoReviveFunc(), isSilent: true))
            goActive.Active = isAuto = !isAuto;
    }
}
