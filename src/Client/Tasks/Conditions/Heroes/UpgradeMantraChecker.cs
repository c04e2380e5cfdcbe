namespace GameClient;

/// <summary>Counts the levels that mantras gain.</summary>
public sealed class UpgradeMantraChecker() : CountingChecker(EventEnum.Hero_UpgradeMantra)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [_, _, int old, int now, ..] ? now - old : 0;
}
