/*
 * Requests one board from the server and shows its list, podium and the player's own line.
 * SetRankingData blanks the own line and picks a request by type; the reply goes to one of the
 * Show methods. Each of these passes through Fill first, which drops replies that come after the
 * page is hidden or destroyed. Only then are the podium and the own line written, the latter by
 * ShowOwnLine or, for artifacts, directly.
 */
using System.Collections;

namespace GameUI;

/// <summary>One leaderboard with the player's own line. It asks for its rows each time it is shown, and when a new day begins.</summary>
public sealed class SubRanking : Component
{
    const string Unranked = "未上榜";

    public UIRankingType type;
    public LoopListContent scrollContent;
    public Podium podium;
    public Text txtRanking;
    public Text txtInfo;
    public Image imgRanking;
    public CommonPlayerIcon icon;
    public SceneObject goNoRanking;

    static ModLeaderboard Boards => Client.Leaderboard;

    protected override void OnEnabled()
    {
        // Must match this page, because RankingBoard.RefreshData refreshes only pages of this
        // type.
        RankingBoard.RankingType = type;
        RefreshData();
        Client.EventMgr.Listen(this, OnNewDay, EventEnum.System_OverDay);
    }

    protected override void OnDisabled() => scrollContent.ClearData();

    void OnNewDay(EventEnum type, object[] args) => RefreshData();

    public void RefreshData() => SetRankingData(type);

    public void SetRankingData(UIRankingType type)
    {
        icon.SetData(Client.Me);
        // Blanked before the request, so a failed one, which brings null rows, leaves no place or
        // score from an earlier showing.
        txtRanking.Value = txtInfo.Value = "";
        imgRanking.Object.Active = false;
        switch (type)
        {
            case UIRankingType.Arena:
                Client.Arena.RefreshInfo(null);
                Client.Arena.GetLeaderBoard((_, rows, _) => ShowArena(rows));
                break;
            case UIRankingType.Campaign:
                Boards.GetCampaignLeaderBoard((_, rows) => ShowPlayers(rows, Client.Campaign.Ranking, CampaignLine()));
                break;
            case UIRankingType.UserLevel:
                // The place is read inside the callback, because reading the reply is what sets
                // UserLevelRanking. Read before the request, it would be the one from last time.
                Boards.GetPlayerLevelLeaderBoard((_, rows) =>
                    ShowPlayers(rows, Boards.UserLevelRanking, "侠士经验：" + CommonUtil.Grouped(Client.Me.Level.NowValue)));
                break;
            case UIRankingType.TotalBattlePower:
                Boards.GetTotalBattlePowerBoard((_, rows) =>
                    ShowPlayers(rows, Boards.TotalBatttlePowerRanking, "总战斗力：" + CommonUtil.Grouped(Client.Me.GetTotalBattlePower())));
                break;
            case UIRankingType.MazeTower:
                Boards.GetMazeLeaderBoard((_, rows) => ShowPlayers(rows, Boards.MazeTowerRanking, $"到达{Client.Maze.PassMazeID}层", Client.Maze.GetFunc()));
                break;
            case UIRankingType.Artifact:
                // This board's own place comes with the callback, as ModLeaderboard keeps no field
                // for it.
                Boards.GetArtifactBattlePowerRank((_, own, rows) => ShowArtifacts(rows, own));
                break;
            case UIRankingType.Guild:
                Client.Guild.GetLeaderBoard((_, rows) => ShowGuilds(rows));
                break;

            case UIRankingType.Officer:
                Boards.GetOfficerRank((_, rows) => ShowPlayers(rows, Boards.OfficerRanking, $"官职：{Client.Officer.NowOfficer?.Name ?? "无"}"));
                break;

            case UIRankingType.Immortal:
                Boards.GetImmortalRank((_, rows) => ShowHonour(rows));
                break;
        }
    }

    /// <summary>
    /// Without a campaign entry for ClearLevel the pattern fails, and the line says that no stage
    /// is cleared.
    /// </summary>
    static string CampaignLine() => Client.Campaign[Client.Campaign.ClearLevel] is { Data: var stage }
        ? $"最高通关：{stage.Chapter?.Name}-{stage.MapName}"
        : "未通关任何关卡";

    void ShowArena(List<ArenaEnemy>? rows)
    {
        if (rows == null || !Fill(rows, ListItemName.ArenaRankingItem))
            return;
        podium.Show(rows.Select(row => (TeamFigures.LookOf(row), row.GetNickName())));
        ShowOwnLine(Client.Arena.Ranking, $"防守战斗力：{Client.Arena.GetDefenceBattlePower():#,0}", Client.Arena.GetFunc());
    }

    void ShowPlayers(List<IPlayerLeader>? rows, int ranking, string line, SystemFunc? func = null)
    {
        if (rows == null || !Fill(rows, ListItemName.PlayerRankingItem))
            return;
        podium.Show(rows);
        ShowOwnLine(ranking, line, func);
    }

    void ShowHonour(List<IPlayerLeader>? rows)
    {
        // No function is passed, so ShowOwnLine writes the place even while the feature is locked;
        // ShowLocked then has to come after it to replace that.
        ShowPlayers(rows, Boards.ImmortalRanking, "");
        if (this)
            ShowLocked(Client.ImmortalTask.GetFunc());
    }

    void ShowGuilds(List<GuildInfo>? rows)
    {
        if (rows == null || !Fill(rows, ListItemName.GuildRankingItem))
            return;
        podium.Show(rows);
        var func = Client.Guild.GetFunc();
        var mine = Client.Me.Guild;
        // A player without a guild gets place 0, which shows as unranked.
        ShowOwnLine(mine?.Ranking ?? 0, mine == null ? $"暂未加入{func.DisplayName}" : $"建设值：{mine.Level.Exp:#,0}", func);
    }

    void ShowArtifacts(List<IPlayerLeader>? rows, int ranking)
    {
        if (rows == null || !Fill(rows, ListItemName.ArtifactRankingItem))
            return;
        podium.Show(rows);
        // Places here are always text: the second shows "2", and the medal stays hidden as
        // SetRankingData left it.
        txtRanking.Value = ranking < 1 ? Colored.Orange(Unranked) : $"{ranking}";
        ShowLocked(Client.FuncMgr.GetFunc("Artifact"));
    }

    /// <summary>Returns false when the player has left the page before the reply came.</summary>
    bool Fill(IList rows, ListItemName item)
    {
        if (!this || !Object.ActiveInTree)
            return false;
        scrollContent.item = item;
        scrollContent.Refill(rows);
        goNoRanking.Active = rows.Count == 0;
        return true;
    }

    void ShowOwnLine(int ranking, string line, SystemFunc? func)
    {
        // A locked feature hides place and score alike; a null func means that the board has no
        // lock to check.
        if (func is { Unlocked: false })
        {
            txtRanking.Value = "未开启";
            txtInfo.Value = $"{func.DisplayName}未开启";
            return;
        }
        txtInfo.Value = line;
        // Place 2 shows a medal and leaves the text blank, 12 shows "12", and 0 shows as unranked.
        imgRanking.Object.Active = RankPicture.HasMedal(ranking);
        if (imgRanking.Object.Active)
            imgRanking.Sprite = RankPicture.Medal(ranking);
        else
            txtRanking.Value = ranking < 1 ? Unranked : $"{ranking}";
    }

    /// <summary>For the boards without a score line.</summary>
    void ShowLocked(SystemFunc? func)
    {
        if (func is not { Unlocked: false })
            return;
        // ShowOwnLine may have put up a medal already, which would stand beside the locked text.
        imgRanking.Object.Active = false;
        txtRanking.Value = $"{func.DisplayName}未开启";
    }
}
