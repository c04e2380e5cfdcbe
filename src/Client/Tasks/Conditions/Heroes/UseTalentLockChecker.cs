namespace GameClient;

/// <summary>Counts the talents kept locked in resets.</summary>
public sealed class UseTalentLockChecker() : CountingChecker(EventEnum.Hero_ResetTalent)
{
    protected override string RequiredFunc => "Hero.UpgradeTalent";

    protected override int Amount(EventEnum eventType, object[] args) => args is [_, _, _, int locked, ..] ? locked : 0;
}
