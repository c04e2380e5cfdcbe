/*
 * Adds the fifth argument of either event, so both must carry the amount spent at that position.
 */
namespace GameClient;

/// <summary>Counts the talent powder spent.</summary>
public sealed class UseSoulStuffChecker() : CountingChecker(EventEnum.Hero_ResetTalent, EventEnum.Hero_UpgradeTalent)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [_, _, _, _, int spent, ..] ? spent : 0;
}
