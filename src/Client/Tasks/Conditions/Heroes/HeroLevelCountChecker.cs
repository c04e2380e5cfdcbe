namespace GameClient;

/// <summary>The number of heroes of at least the level in the parameter.</summary>
public sealed class HeroLevelCountChecker : TaskChecker
{
    int level;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Hero_GetNewHero, EventEnum.Hero_UpgradeLevel];
    public override int TaskProgress => Client.Me.GetHeroEnumerator().Count(hero => hero.Level >= level);

    public override void SetTaskParam(string? paramStr) => level = Numbers(paramStr, 1)[0];
}
