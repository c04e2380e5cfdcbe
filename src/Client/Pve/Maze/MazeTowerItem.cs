/*
 * Shows one list entry and answers clicks on it. OnSetItemData stores the entry and calls
 * RefreshData, which sets the marks from State; the board also reaches RefreshData through the
 * list when progress may have changed. OnPointerClick chooses between a hint and the start dialog
 * by the same State.
 */
namespace GameUI;

/// <summary>A floor of the tower, or its base.</summary>
public sealed class MazeTowerItem : BaseLoopListItem, IPointerClick
{
    /// <summary>How many locked floors show their first reward.</summary>
    const int RewardsAhead = 3;

    public SceneObject goLocked;
    public SceneObject goTxtLevel;
    public SceneObject goCanEnteer;
    public SceneObject goSweep;
    public SceneObject goReward;
    public SceneObject goPass;
    public SceneObject goNow;
    public Text txtLevel;
    public Text txtSweep;
    public Image imgBack;
    public CommonItemIcon rewardIcon;

    /// <summary>Null for the base.</summary>
    public MazeData? Data { get; private set; }
    /// <summary>
    /// Worked out anew at each read, so a click goes by the present progress even if the item was
    /// drawn earlier.
    /// </summary>
    public MazeTowerState? State => Data?.State;

    static ModMaze Maze => Client.Maze;
    static string ClimbedFloor => Colored.Green(Maze.CurMazeID);

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // The base's entry is a boxed int, so the cast gives null; State is then null too and the
        // state marks stay off.
        Data = obj as MazeData;
        RefreshData();
    }

    public override void RefreshData()
    {
        var state = State;
        Object.Name = Data == null ? "Bottom" : $"{Data.ID}";
        imgBack.Sprite = AtlasManager.GetSpriteNotAtlas("MazeTower", Data == null ? "MazeTowerBottom" : "MazeTower");
        goTxtLevel.Active = Data != null;
        goLocked.Active = state == MazeTowerState.Locked;
        goCanEnteer.Active = goNow.Active = state == MazeTowerState.Unlocked;
        Object.Tag = goNow.Active ? "first" : "";
        goSweep.Active = state == MazeTowerState.CanSweep;
        goPass.Active = state == MazeTowerState.Pass;
        // With floor 10 current, floors 11 to 13 show their reward. Locked implies that Data is
        // not null.
        goReward.Active = state == MazeTowerState.Locked && Data!.ID <= Maze.CurMazeID + RewardsAhead;
        if (Data == null)
            return;
        rewardIcon.SetItemIconData(Data.FirstRewardList[0].Data, Data.FirstRewardList[0].Amount, "");
        txtSweep.Value = Maze.LeftSweepTimes >= 1 ? $"可以扫荡{Maze.LeftSweepTimes}次" : $"剩余购买扫荡{Maze.LeftBuySweepTimes}次";
        txtLevel.Value = $"第 {Colored.DarkGreen(Data.ID)} 层";
    }

    public void OnPointerClick(PointerEvent e)
    {
        switch (State)
        {
            case MazeTowerState.Locked:
                TextTip.Show($"先去挑战完 {ClimbedFloor} 层再来吧！");
                break;
            // The guard covers both states, and a refusal ends the click here.
            case MazeTowerState.Unlocked or MazeTowerState.CanSweep when !FightGate.Pass(FightStep.Maze):
                break;
            case MazeTowerState.Pass when !Maze.CanSweep:
                TextTip.Show(Maze.CurMazeInfo.IsAllPass ? "恭喜已经全部通关啦！" : $"已经挑战成功了呢！去挑战 {ClimbedFloor} 层试试吧~");
                break;
            // Also reached by an older passed floor while sweeping is possible, without asking
            // FightGate. The base matches no case.
            case not null:
                MazeTowerStartDialog.Show(this);
                break;
        }
    }
}
