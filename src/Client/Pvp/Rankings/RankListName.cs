/*
 * City entry that opens the board and takes its unlock state and red mark from ModLeaderboard.
 */
namespace GameUI;

/// <summary>The leaderboards' entry in the city.</summary>
public sealed class RankListName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Leaderboard.GetFunc();

    public override NotifyMark GetNotifyMark() => Client.Leaderboard.NotifyMark;

    public void Show() => RankingBoard.Show();
}
