namespace GameClient;

/// <summary>All players together have brought the field of the day to a floor. Its tasks are the chests of the boss's lobby.</summary>
public sealed class WorldBossFloorChecker : TaskChecker, INotShowInTaskList
{
    protected override string RequiredFunc => "WorldBoss";

    public override int TaskProgress => Client.WorldBoss.GetTodaysField()?.Floor ?? 0;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_WorldBoss_FloorChanged];
}
