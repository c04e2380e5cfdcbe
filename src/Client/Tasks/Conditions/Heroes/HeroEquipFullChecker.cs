namespace GameClient;

/// <summary>The number of heroes who wear a piece in every slot.</summary>
public sealed class HeroEquipFullChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Hero_WearEquipment, EventEnum.Hero_OnekeyWearEquipment];
    public override int TaskProgress => Client.Me.GetHeroEnumerator().Count(hero => hero.IsFullEquip);
}
