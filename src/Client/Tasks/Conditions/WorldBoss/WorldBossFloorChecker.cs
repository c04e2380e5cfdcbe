namespace GameClient;

/// <summary>All players together have brought the current field to a floor. Its tasks are the chests of the boss's lobby.</summary>
public sealed class WorldBossFloorChecker : TaskChecker, INotShowInTaskList
{
    protected override string RequiredFunc => "WorldBoss";

    public override int TaskProgress => Client.WorldBoss.GetCurrentField()?.Floor ?? 0;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_WorldBoss_FloorChanged];
}
