namespace GameUI;

/// <summary>Asks whether to finish the ring task at once for gems.</summary>
public sealed class RingTaskFinishNowDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_RingTaskFinishNow, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/RingTask/RingTaskFinishNowDialog"]);

    public Text txtFinishNowCost;

    Action? onDone;
    long shownSecond;

    /// <param name="onDone">Runs after the task is finished and this dialog is closed.</param>
    public static void Show(Action? onDone) => UI.Dialog.ShowUI<RingTaskFinishNowDialog>(ThisInfo, dialog => dialog.SetData(onDone));

    public void SetData(Action? onDone)
    {
        this.onDone = onDone;
        ShowCost();
    }

    /// <summary>The hero may have arrived and finished the task meanwhile.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        ShowCost();
    }

    /// <summary>The nearer the hero comes, the less is left to pay for.</summary>
    protected override void OnFrame()
    {
        if (shownSecond != Client.System.NowTimeStamp && Client.IsInited)
            ShowCost();
    }

    void ShowCost()
    {
        shownSecond = Client.System.NowTimeStamp;
        if (Client.RingTask.CurTaskInfo is { } task)
            txtFinishNowCost.Value = $"x{(IsDone(task) ? 0 : task.FinishNowCostGem):#,0}";
        else
            UI.Dialog.CloseDialog(ThisInfo.Type);
    }

    /// <summary>A task that is done already, but whose reward did not come, costs nothing more.</summary>
    static bool IsDone(RingTaskInfo task) => task.State == RingTaskState.Completed;

    public void FinishNow()
    {
        if (Client.RingTask.CurTaskInfo is not { } task || !RingTaskBoard.CheckBagRoom(task))
            return;
        if (IsDone(task))
            task.GetReward(OnRewarded);
        else if (Client.Me.Gem.Amount >= task.FinishNowCostGem)
            task.FinishNow(OnRewarded);
        else
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");

        void OnRewarded(bool success, List<RewardItemInfo> rewards)
        {
            if (!success)
            {
                if (this)
                    ShowCost();
                return;
            }
            UI.Dialog.CloseDialog(ThisInfo.Type);
            onDone?.Invoke();
            GetItemDialog.Show($"{task.Data?.Name}奖励", rewards);
        }
    }
}
