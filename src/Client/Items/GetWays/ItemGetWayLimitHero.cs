using GameUI;

namespace GameClient;

public sealed class ItemGetWayLimitHero() : FuncGetWay("LimitHero")
{
    // TODO(activities): LimitHeroBoard.Show()
    protected override void Open() => ScreenButton.Open("LimitHeroBoard", "LimitHero");
}
