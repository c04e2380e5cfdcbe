namespace GameClient;

/// <summary>The number of heroes whose whole biography is unlocked.</summary>
public sealed class HeroHistoryFullChecker : TaskChecker
{
    protected override string RequiredFunc => "Hero.UpgradeSkill";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Hero_UnLockHistory];
    public override int TaskProgress => Client.Me.GetHeroEnumerator().Count(hero => hero.IsFullHistory);
}
