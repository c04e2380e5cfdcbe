namespace GameClient;

/// <summary>The number of heroes of at least the rating in the parameter.</summary>
public sealed class HeroRatingCountChecker : TaskChecker
{
    int rating;

    protected override string RequiredFunc => "Hero.Rating";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Hero_GetNewHero, EventEnum.Hero_UpgradeRating];
    public override int TaskProgress => Client.Me.GetHeroEnumerator().Count(hero => hero.Rating >= rating);

    public override void SetTaskParam(string? paramStr) => rating = Numbers(paramStr, 1)[0];
}
