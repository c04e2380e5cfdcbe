using GameUI;

namespace GameClient;

public sealed class ItemGetWayAltar(int altarId) : FuncGetWay("Altar")
{
    public readonly int AltarId = altarId;

    protected override void Open() => ScreenButton.Open("AltarBoard", "Altar");
}
