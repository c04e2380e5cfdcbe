namespace GameUI;

// How the current story task holds the campaign back.
public sealed partial class AdventurePlayBoard
{
    /// <summary>While true, a story task that asks for a player level refuses automatic fights.</summary>
    public bool isAutoFightLimit = true;

    /// <summary>The caption of the buttons that lead on from a beaten stage.</summary>
    internal static string OnwardCaption => Client.MainTask.CurTaskInfo is { IsCompleted: true } ? "领取奖励" : "进入下一关";

    bool StoryAllowsAutoFight()
    {
        var task = Client.MainTask.CurTaskInfo;
        if (task is { IsPlayerLevelTask: true, State: not TaskState.Rewarded })
        {
            if (isAutoFightLimit)
            {
                TextTip.Show($"完成主线到达{Colored.Green(task.CurTaskData.TaskParam + "级")}再来挑战下一关吧");
                return false;
            }
            isAutoFightLimit = true;
        }
        if (task is not { IsCampaignTask: true, IsCompleted: true })
            return true;
        TextTip.Show($"前往主线中{Colored.Green("领取奖励并接取新的任务")}方可开启自动挑战");
        TaskDialog.Show(TaskDialog.DailyTab, isEnterFromAdv: false);
        return false;
    }

    static bool StoryAllowsNewStage()
    {
        if (Client.MainTask.CurTaskInfo is not { IsPlayerLevelTask: true, State: TaskState.Doing } task)
            return true;
        TextTip.Show($"完成主线到达{Colored.Green(task.CurTaskData.GoalParam)}级再来挑战下一关吧");
        return false;
    }

    /// <summary>A completed story task is claimed first, as <see cref="OnwardCaption"/> says, and the player presses again to go on.</summary>
    static bool ClaimsStory()
    {
        if (Client.MainTask.CurTaskInfo is not { IsCompleted: true } task)
            return false;
        Client.Bag.CheckBagRooms(task.GetTaskReward(), (fits, equipment, consumable, material) =>
        {
            if (fits)
                TaskClaim.Claim(task);
            else if (equipment > 0)
                RoomCheck.OfferRooms(ItemClass.Equipment, equipment);
            else if (consumable > 0)
                RoomCheck.OfferRooms(ItemClass.Consumable, consumable);
            else
                RoomCheck.OfferRooms(ItemClass.Material, material);
        });
        return true;
    }

    /// <summary>Waits until the task's condition has heard the event, too.</summary>
    void OnStoryMoved(EventEnum type, object[] args) => CallLater(ShowFightCaption, 0);

    void ShowFightCaption() => txtFight.Value = campaignInfo.IsKillBoss ? OnwardCaption : "挑战大妖";
}
