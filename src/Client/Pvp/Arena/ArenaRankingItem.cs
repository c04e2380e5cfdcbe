/*
 * Draws one leaderboard row and handles its worship, player details and title. RefreshData sets
 * the buttons from the row, and the replies to worship and title requests call it again. Replies
 * may arrive after the row has gone, so they test for it before redrawing.
 */
namespace GameUI;

/// <summary>A row of the arena's leaderboard. The first three can be worshipped, and the player's own row offers its title.</summary>
public sealed class ArenaRankingItem : RankingRow<ArenaEnemy>
{
    public Text txtWins;
    public Button WorshipBtn;
    public Button TitleRobBtn;
    public CommonRedPoint redPoint;

    public override void RefreshData()
    {
        SetItemData(data, data.Ranking);
        txtWins.Value = $"胜场：{data.WinCount}";
        WorshipBtn.Object.Active = data.Ranking <= ModArena.WorshipRank;
        PlaxoGrey.SetGrey(WorshipBtn, data.IsMe || !data.CanBeWorship);
        CheckTitleRob();
        redPoint.SetData(data.ArenaRankingNotify);
    }

    /// <summary>
    /// Must run after the worship button has been set, because it may hide it again: the player's
    /// own row has no use for worship where its place carries a title.
    /// </summary>
    void CheckTitleRob()
    {
        TitleRobBtn.Object.Active = data.HasNewTitle;
        if (data.IsMe && Client.System.GetMiscValue($"Player.ArenaTitleRob_{data.Ranking}") != "")
            WorshipBtn.Object.Active = false;
    }

    public void WorshipPlayer()
    {
        var arena = Client.Arena;
        if (!FuncLock.Pass(arena.GetFunc(), isSilent: true))
            return;
        // A row that cannot be worshipped is explained by comparing places. For a player at 10,
        // place 3 was already worshipped; for a player at 1, place 3 is below their own.
        if (data.IsMe)
            TextTip.Show("不可膜拜自己");
        else if (data.CanBeWorship)
            arena.WorshipPlayer(data, OnWorshipped);
        else
            TextTip.Show(data.Ranking <= arena.Ranking ? "您已经膜拜过该侠士" : "不可膜拜排名低于自己的侠士");
    }

    void OnWorshipped(int gold)
    {
        NoticeTip.Tell($"膜拜获得 {Colored.DarkGreen(gold)} 金币");
        if (this)
            RefreshData();
    }

    public override void OnPointerClick() => GetPlayerDetail();

    public void GetPlayerDetail()
    {
        // Kept in a local, so that the team is stored on the row that was asked for even if this
        // cell has since been given another.
        var row = data;
        Client.Arena.GetPlayerDetail(row, (_, team) =>
        {
            if (team == null)
                return;
            row.Team = team;
            team.LoadArtifact(row.Artifact);
            ChatPlayerInfoDialog.Show(row);
        });
    }

    public void TitleRob()
    {
        var row = data;
        Client.Leaderboard.TitleRob(TitleRobType.Arena, row.Ranking, success =>
        {
            if (!success)
                return;
            TextTip.Show("抢夺称号成功");
            // Drops the row's mark and resets it, so the title no longer counts towards the
            // arena's red dot.
            row.NotifyEnabled = false;
            if (this)
                RefreshData();
            ArenaBoard.instance?.RefreshRanking();
        });
    }
}
