/*
 * Reads the player's present level, so levels gained before the task began count too.
 */
namespace GameClient;

public sealed class PlayerLevelChecker : TaskChecker
{
    public override int TaskProgress => Client.Me.Level.NowLevel;
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_LevelUp];
}
