/*
 * Offers one floor of the tower, to be challenged when it is the open one and swept otherwise.
 * Show passes the floor to SetDialogData, which keeps its data for ShowFloor and BtnOK. ResumeUI
 * draws again from that kept data, so a floor must have been set before. BtnOK decides anew from
 * the live state of the maze and not from what is drawn.
 */
namespace GameUI;

/// <summary>Shows a floor's rewards, and challenges or sweeps it.</summary>
public sealed class MazeTowerStartDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_MazeTowerStart, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/MazeChallenge/MazeTowerStartDialog"]) { IsNotCloseClear = true };

    public Text txtTitle;
    public Text txtName;

    /// <summary>The parent is the price with its symbol; hide the parent to hide both.</summary>
    public Text txtCost;
    public SceneObject goFistPass;
    public SceneObject goStart;

    /// <summary>A floor has at most four rewards.</summary>
    public List<CommonItemIcon> itemList = [];

    MazeData mazeData = null!;

    static ModMaze Maze => Client.Maze;

    public static void Show(MazeTowerItem data) => UI.Dialog.ShowUI<MazeTowerStartDialog>(ThisInfo, dialog => dialog.SetDialogData(data));

    public void SetDialogData(MazeTowerItem item)
    {
        mazeData = item.Data!;
        if (item.State == MazeTowerState.Locked)
        {
            UI.Dialog.CloseUI();
            return;
        }
        ShowFloor();
    }

    void ShowFloor()
    {
        var isChallenge = mazeData.State == MazeTowerState.Unlocked;
        txtTitle.Value = $"第{mazeData.ID}层";
        txtName.Value = isChallenge ? "挑  战" : "扫  荡";
        // A single free sweep or ticket hides the price. With none left it shows even when the
        // day's purchases are used up too; BtnOK then refuses.
        var isPaid = !isChallenge && Maze.LeftSweepTimes < 1;
        txtCost.Place.Parent!.Object.Active = isPaid;
        goStart.Tag = isPaid ? "paid" : "";
        txtCost.Value = CommonUtil.AmountText(Maze.BuySweepGemCost);
        goFistPass.Active = isChallenge;
        CommonItemIcon.Fill(itemList, isChallenge ? mazeData.AllRewardList : mazeData.NormalRewardList);
    }

    /// <summary>A new day or a higher VIP level may have brought free sweeps.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        ShowFloor();
    }

    public void BtnOK()
    {
        // CanSweep comes before the gems, so that a player at the daily limit hears of the limit
        // and is not asked to buy gems.
        if (mazeData.State == MazeTowerState.Unlocked)
            FightPrepareBoard.Show(FightPrepareClass.Maze);
        else if (!Maze.CanSweep)
            TextTip.Show("今日扫荡次数已经用完");
        else if (Maze.LeftSweepTimes >= 1)
            Maze.Sweep(mazeData.ID, OnSwept);
        else if (Client.Me.Gem.Amount >= Maze.BuySweepGemCost)
            Maze.BuyAndSweep(mazeData.ID, OnSwept);
        else
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
    }

    static void OnSwept(bool success, List<RewardItemInfo> rewards)
    {
        if (!success)
            return;
        // After a failure the dialog stays open for another try.
        UI.Dialog.CloseDialog(UIType.Dialog_MazeTowerStart);
        GetItemDialog.Show("扫荡奖励", rewards);
    }
}
