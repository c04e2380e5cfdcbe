/*
 * Adds 1 for each Equip_CompoundGem event, whatever amount its arguments carry.
 */
namespace GameClient;

public sealed class CompoundGemChecker() : CountingChecker(EventEnum.Equip_CompoundGem)
{
    protected override string RequiredFunc => "Equip.Inlay";
}
