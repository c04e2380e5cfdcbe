namespace GameClient;

/// <summary>Counts salaries, and is listed also for a player without a guild.</summary>
public sealed class GetGuildWelfareChecker() : CountingChecker(EventEnum.Guild_GetDailyReward)
{
    protected override string RequiredFunc => "Guild";
}
