namespace GameClient;

/// <summary>Counts the levels that heroes gain.</summary>
public sealed class UpgradeHeroChecker() : CountingChecker(EventEnum.Hero_UpgradeLevel)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [_, int old, int now, ..] ? now - old : 0;
}
