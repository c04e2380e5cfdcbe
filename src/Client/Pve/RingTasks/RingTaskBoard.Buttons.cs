/*
 * Answers the clicks on the ring task screen: collecting a reward, paying gems to skip the walk,
 * drawing another offer, and handing in items. The handlers check bag room, gems or stock and then
 * call ModRingTask or the task itself, whose server replies send RingTask_RefreshInfo. That event,
 * not these handlers, redraws the board through SetData.
 */
namespace GameUI;

public sealed partial class RingTaskBoard
{
    /// <summary>Whether the task's reward fits into the bag. If not, the player is told.</summary>
    public static bool CheckBagRoom(RingTaskInfo task)
    {
        var fits = Client.Bag.IsBagRoomsEnough(task.NowTaskReward());
        if (!fits)
            TextTip.Show("当前背包已满，无法领取环任务奖励");
        return fits;
    }

    public void ShowRuleDialog() => RingTaskRuleDialog.Show();
    public void ShowRingTaskDetails(int index) => RingTaskDetailsDialog.Show(index);

    public void OnFinishButton()
    {
        if (info is { State: RingTaskState.Completed })
            GetReward();
        else
            FinishNow();
    }

    public void FinishNow()
    {
        // The task is captured here because info has moved on to the next offer by the time the
        // callback runs.
        if (info is { } task && CheckBagRoom(task))
            RingTaskFinishNowDialog.Show(() => SkipWalk(task));
    }

    public void GetReward()
    {
        if (info == null || !CheckBagRoom(info))
            return;
        info.GetReward((success, rewards) =>
        {
            if (success)
                GetItemDialog.Show("完成环任务奖励", rewards);
        });
    }

    public void RefreshTask()
    {
        if (Module.TodayRefreshedTimes < Module.TodayCanRefreshTimes)
        {
            Module.RefreshInfo(true, null);
            return;
        }
        TextTip.Show("环任务刷新次数不足");
        // The price grows with the resets bought today: a base cost of 10 gives 10, then 20, then
        // 30.
        var price = Colored.Red($"{Module.TodayResetCost} 元宝");
        var hint = Colored.Red("（提升VIP可以获得更多免费次数）");
        NoticeTip.Warn($"刷新次数不足，是否花费 {price} 重置环任务刷新次数？\n{hint}", ResetRefresh);
    }

    static void ResetRefresh()
    {
        if (Client.Me.Gem.Amount < Module.TodayResetCost)
        {
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
            return;
        }
        Module.ResetRefresh(success =>
        {
            if (success)
                TextTip.Show("重置成功");
        });
    }

    public void GoToDovateTask()
    {
        if (info is not { DevoteItem: { } asked } task)
            return;
        UI.Dialog.CloseDialog(UIType.Dialog_RingTaskFinishNow);
        // The first callback hands the item in, the second offers to pay gems instead. Paying
        // closes this dialog only once the task is finished.
        DevoteItemDialog.Show([asked], () => Devote(task, asked), () => RingTaskFinishNowDialog.Show(() =>
        {
            SkipWalk(task);
            UI.Dialog.CloseDialog(UIType.Dialog_DevoteItem);
        }));
    }

    static void Devote(RingTaskInfo task, ItemAmount asked)
    {
        if (DevoteItemDialog.Owned(asked.Data) >= asked.Amount)
        {
            UI.Dialog.CloseUI();
            task.Devote(null);
        }
        else if (asked.Data.ItemType == ItemType.RewardGold)
        {
            UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
        }
        else
        {
            TextTip.Show("物品不足");
            ItemInfoTipDialog.Show(asked.Data);
        }
    }

    /// <summary>
    /// Runs after the server has replied, when the board may be gone. After arrival there is no
    /// walk left for the map to cut short.
    /// </summary>
    void SkipWalk(RingTaskInfo task)
    {
        if (this && !IsReached)
            ringTaskMap.FinishNow(task);
    }
}
