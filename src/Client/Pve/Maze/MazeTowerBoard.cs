/*
 * Draws the tower as a loop list with the floors in reverse and the base last, beside the sweep
 * counts, the task mark and the leading ranks. SetData fills the list, and the ranks follow when
 * the leaderboard answers. ResumeUI and a purchase go through RefreshData, which redraws just the
 * items and counts. OnLateFrame keeps the head in step with the list's scroll offset.
 */
namespace GameUI;

/// <summary>The tower from its top floor down to its base, with the player's head beside the current floor.</summary>
public sealed class MazeTowerBoard : DialogUI
{
    /// <summary>The list entry that stands for the tower's base.</summary>
    internal const int Base = 1;

    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_MazeTower,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/MazeChallenge/MazeTowerBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
        { SortIndex = 0 };

    public LoopListContent levelCotent;
    public ScrollView scrollRect;
    public Text txtLeftUse;
    public Text txtLeftbuy;
    public Image imageHead;
    public RectPlace goMyHead;
    public Text[] txtRanks = [];
    public Text[] txtRankIndexs = [];
    public CommonRedPoint taskRedPoint;

    /// <summary>How many floors are shown above the current one.</summary>
    public int floorsAbove = 4;

    /// <summary>How much of the list's upper edge lies below the title, which would cover the player's head.</summary>
    public float titleHeight;

    static ModMaze Maze => Client.Maze;

    public static void Show()
    {
        if (FuncLock.Pass(Maze.GetFunc(), isSilent: true))
            UI.Dialog.ShowUI<MazeTowerBoard>(ThisInfo);
    }

    public override void SetData()
    {
        ShowCounts("剩余扫荡次数");
        // The head's position and ShowNowTower count on the highest floor lying at index 0, so
        // MazeDatas must yield its floors in ascending order.
        List<object> entries = [.. Maze.MazeDatas.Values.Reverse(), Base];
        levelCotent.setData(entries, false, () => levelCotent.Index = entries.Count - floorsAbove - Maze.CurMazeID);
        taskRedPoint.SetData(Client.Task.MazeTowerNotifyMark);
        Client.Leaderboard.GetMazeLeaderBoard((success, leaders) =>
        {
            // The answer can come after the board is gone, so this is tested before its texts are
            // touched.
            if (success && this)
                ShowLeaders(leaders!);
        });
    }

    void ShowCounts(string title)
    {
        txtLeftUse.Value = $"{title}：{Maze.LeftSweepTimes}/{Maze.DailyCanSweepTimes}";
        txtLeftbuy.Value = $"（剩余购买次数：{Maze.LeftBuySweepTimes}）";
        imageHead.Sprite = AtlasManager.GetSprite(Client.Icon[Client.Me.AvatarID]);
    }

    void ShowLeaders(List<IPlayerLeader> leaders)
    {
        for (var i = 0; i < txtRanks.Length; i++)
        {
            // Ranks beyond the end of the list give null and show the placeholder. MazeID is the
            // first floor not passed, so 13 shows as 12.
            var leader = leaders.ElementAtOrDefault(i) as MazeLeaderInfo;
            txtRanks[i].Value = PlayerText.Line(leader?.Nickname ?? "暂无排名");
            txtRankIndexs[i].Value = leader == null ? "" : $"{leader.MazeID - 1}层";
        }
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshData();
    }

    public void RefreshData()
    {
        levelCotent.RefreshItemData();
        ShowCounts("剩余挑战次数");
    }

    /// <summary>Keeps the head beside the player's floor, or at the edge of the view beyond which that floor lies.</summary>
    protected override void OnLateFrame()
    {
        scrollRect.Elastic = levelCotent.BarValue <= 0;
        // With all floors passed, CurMazeID may exceed MaxMazeID; the cap then leaves the head at
        // the top floor.
        var floorsOver = Maze.MaxMazeID - Math.Min(Maze.CurMazeID, Maze.MaxMazeID);
        // Distance from the view's upper edge to the middle of the floor: two floors down, with
        // cells of 200 and a scroll of 300, it is 2.5 * 200 - 300 = 200.
        var fromTop = (floorsOver + .5f) * levelCotent.cellHeight - levelCotent.BarValue;
        var margin = goMyHead.Height / 2;
        // Math.Clamp throws if its lower bound exceeds the upper, so the panel must be at least as
        // long as titleHeight plus the head's height.
        goMyHead.AnchoredPosition = goMyHead.AnchoredPosition with { Y = -Math.Clamp(fromTop, titleHeight + margin, levelCotent.PanelLength - margin) };
    }

    public void ShowNowTower()
    {
        scrollRect.Stop();
        // With floors 1 to 100 and floor 50 current, this gives 46; floor 50 lies at index 50,
        // four rows further down.
        levelCotent.Index = Maze.MazeDatas.Count - floorsAbove - Maze.CurMazeID;
    }

    public void BuySweep()
    {
        var cost = Maze.BuySweepGemCost;
        if (Maze.LeftBuySweepTimes < 1)
            TextTip.Show("今日购买次数已经达上限");
        else if (Client.Me.Gem.Amount < cost)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        else
            NoticeTip.Warn($"是否花费 {Colored.DarkRed(cost)} 元宝购买一次扫荡次数？", () => Maze.BuySweep(_ =>
            {
                if (this)
                    RefreshData();
            }));
    }

    public void ShowTowerRank() => RankingBoard.Show(UIRankingType.MazeTower);
    public void ShowTask() => MazeTaskDialog.Show();
    public void ShowRule() => CommonRuleDialog.Show(Maze.GetFunc()!);
}
