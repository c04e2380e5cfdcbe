namespace GameClient;

/// <summary>The number of heroes of at least the rank in the parameter.</summary>
public sealed class HeroRankCountChecker : TaskChecker
{
    int rank;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Hero_GetNewHero, EventEnum.Hero_UpgradeRank];
    public override int TaskProgress => Client.Me.GetHeroEnumerator().Count(hero => hero.Rank >= rank);

    public override void SetTaskParam(string? paramStr) => rank = Numbers(paramStr, 1)[0];
}
