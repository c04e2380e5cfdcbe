namespace GameClient;

/// <summary>Counts the ratings that heroes gain.</summary>
public sealed class UpgradeHeroRatingChecker() : CountingChecker(EventEnum.Hero_UpgradeRating)
{
    protected override int Amount(EventEnum eventType, object[] args) => args is [_, int old, int now, ..] ? now - old : 0;
}
