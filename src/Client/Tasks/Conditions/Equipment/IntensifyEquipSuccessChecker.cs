/*
 * Counts the Equip_IntensifyEquip events whose third argument is true, at whatever level the piece
 * ends.
 */
namespace GameClient;

public sealed class IntensifyEquipSuccessChecker() : CountingChecker(EventEnum.Equip_IntensifyEquip)
{
    protected override string RequiredFunc => "Equip.Intensity";

    protected override int Amount(EventEnum eventType, object[] args) => args is [_, _, true, ..] ? 1 : 0;
}
