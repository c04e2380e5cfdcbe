/*
 * Adds 1 to its stored count for each Equip_InlayEquip event.
 */
namespace GameClient;

public sealed class InlayEquipChecker() : CountingChecker(EventEnum.Equip_InlayEquip)
{
    protected override string RequiredFunc => "Equip.Inlay";
}
