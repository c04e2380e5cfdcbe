/*
 * Counts the Equip_IntensifyEquip events whose third argument is false;
 * IntensifyEquipSuccessChecker takes those with true.
 */
namespace GameClient;

public sealed class IntensifyEquipFailChecker() : CountingChecker(EventEnum.Equip_IntensifyEquip)
{
    protected override string RequiredFunc => "Equip.Intensity";

    protected override int Amount(EventEnum eventType, object[] args) => args is [_, _, false, ..] ? 1 : 0;
}
