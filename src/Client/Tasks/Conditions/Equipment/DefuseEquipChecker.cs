/*
 * Adds the size of the collection in the event: smelting 5 pieces at once adds 5, and arguments of
 * another shape add 0.
 */
namespace GameClient;

/// <summary>Counts the pieces smelted.</summary>
public sealed class DefuseEquipChecker() : CountingChecker(EventEnum.Equip_DefuseEquip)
{
    protected override string RequiredFunc => "Equip.Defuse";

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [IReadOnlyCollection<EquipInfo> pieces, ..] ? pieces.Count : 0;
}
