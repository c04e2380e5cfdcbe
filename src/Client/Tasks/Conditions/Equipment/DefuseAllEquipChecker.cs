namespace GameClient;

/// <summary>Counts how often several pieces are smelted at once.</summary>
public sealed class DefuseAllEquipChecker() : CountingChecker(EventEnum.Equip_DefuseEquip)
{
    protected override string RequiredFunc => "Equip.Defuse";

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [IReadOnlyCollection<EquipInfo> { Count: >= 2 }, ..] ? 1 : 0;
}
