using GameUI;

namespace GameClient;

public sealed class ItemGetWayWorldBoss() : FuncGetWay("WorldBoss")
{
    // TODO(worldboss): WorldBossBoard.Show()
    protected override void Open() => ScreenButton.Open("WorldBossBoard", "WorldBoss");
}
