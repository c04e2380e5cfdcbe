/*
 * Leads to the altar screen, named after the altar, or after the function if the lookup finds
 * none.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayAltar(int altarId) : FuncGetWay("Altar")
{
    public readonly int AltarId = altarId;

    public override string GetName() => Client.Altar[AltarId]?.Data.Name ?? base.GetName();

    protected override void Open() => AltarBoard.Show();
}
