/*
 * Counts Guild_GetDailyReward events under its default key, and hides the task from a player
 * without a guild.
 */
namespace GameClient;

public sealed class GetGuildDailyRewardChecker() : CountingChecker(EventEnum.Guild_GetDailyReward)
{
    protected override string RequiredFunc => "Guild";

    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && Client.Me.Guild != null;
}
