namespace GameClient;

/// <summary>The number of heroes that the player owns now.</summary>
public sealed class GatherHeroChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Hero_GetNewHero];
    public override int TaskProgress => Client.Me.MyHerosCount;
}
