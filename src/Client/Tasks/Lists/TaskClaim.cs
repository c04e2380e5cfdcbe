namespace GameUI;

/// <summary>What a tap on a task's reward does, for the rows and boxes of all task screens.</summary>
public static class TaskClaim
{
    public const string Title = "任务完成";

    /// <summary>Whether the reward can be claimed now. If not, a toast says why.</summary>
    public static bool Allows(TaskState state, List<ItemAmount> rewards)
    {
        switch (state)
        {
            case TaskState.Completed when Client.Bag.IsBagRoomsEnough(rewards):
                return true;
            case TaskState.Completed:
                RoomCheck.ShowNoRoom();
                break;
            case TaskState.Locked:
                TextTip.Show("任务尚未开启");
                break;
            case TaskState.Doing:
                TextTip.Show("任务尚未完成");
                break;
            case TaskState.Rewarded:
                TextTip.Show("奖励已领取");
                break;
        }
        return false;
    }

    /// <summary>Claims the reward if it can be claimed, shows it, then calls <paramref name="onShown"/>.</summary>
    public static void Claim(TaskInfo task, string? contentTip, Action? onShown = null)
    {
        if (!Allows(task.State, task.Data.RewardList))
            return;
        task.GetReward((success, rewards) =>
        {
            if (!success)
                return;
            if (rewards is { Count: > 0 })
                GetItemDialog.Show(Title, rewards, contentTip);
            onShown?.Invoke();
        });
    }

    /// <summary>Claims a completed story task. The next step's talk begins when the reward dialog closes.</summary>
    public static void Claim(MainTaskInfo task) => task.GetReward((success, rewards) =>
    {
        if (!success)
            return;
        GetItemDialog.Show(Title, rewards!, AnnounceReward, contentTip: null, canClick: false);
        MainTaskContent.Refresh();
        Client.EventMgr.SendEvent(EventEnum.Task_StartTalk, Client.MainTask.CurTaskInfo!.CurTaskData.ID);

        void AnnounceReward() => Client.EventMgr.SendEvent(EventEnum.Task_MainTaskGetReward, task.CurTaskData.IsMainTask);
    });
}
