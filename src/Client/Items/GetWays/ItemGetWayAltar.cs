namespace GameClient;

public sealed class ItemGetWayAltar(int altarId) : FuncGetWay("Altar", "AltarBoard")
{
    public readonly int AltarId = altarId;

    public override string GetName() => Client.FuncMgr.GetFunc($"Altar.{AltarId}")?.DisplayName ?? base.GetName();
}
