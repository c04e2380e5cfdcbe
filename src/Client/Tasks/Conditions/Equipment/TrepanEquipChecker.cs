/*
 * Adds 1 to its stored count for each Equip_TrepanEquip event.
 */
namespace GameClient;

public sealed class TrepanEquipChecker() : CountingChecker(EventEnum.Equip_TrepanEquip)
{
    protected override string RequiredFunc => "Equip.Inlay";
}
