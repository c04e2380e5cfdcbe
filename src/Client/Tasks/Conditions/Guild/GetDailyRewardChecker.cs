/*
 * Counts daily guild rewards claimed, and lists the task only while the player has a guild.
 */
namespace GameClient;

/// <summary>Shares its count with <see cref="GetGuildDailyRewardChecker"/>.</summary>
public sealed class GetDailyRewardChecker() : CountingChecker(EventEnum.Guild_GetDailyReward)
{
    protected override string RequiredFunc => "Guild";
    /// <summary>
    /// Must stay equal to the other class's default key, or the counts separate.
    /// </summary>
    protected override string StatKey => "GetGuildDailyReward";

    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && Client.Me.Guild != null;
}
