namespace GameUI;

/// <summary>Starts the fight with the stored team.</summary>
public sealed class WorldBossStartButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => WorldBossFormation.StartOrRevive();
}
