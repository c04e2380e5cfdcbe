/*
 * Shows the carnival in three levels: ShowDay picks a day and fills the list of sub-activities,
 * and ShowActivity picks one of these and fills the task rows. The selection lives in two static
 * values, which Show sets and which the day and sub-activity tabs read to mark themselves. SetData
 * draws everything from that selection, while ResumeUI refreshes only what is already drawn.
 * BtnGetReward claims the main reward and closes the board on success.
 */
namespace GameUI;

/// <summary>The carnival: its days, each day's sub-activities, their tasks, and the main reward.</summary>
public sealed class CarnivalActivityBoard : DialogUI<CarnivalActivityBoard>
{
    internal const string NoDay = "======= 无狂欢日信息 ======";
    const string NoCarnival = "未查询到开服活动";

    public static BaseUIInfo ThisInfo = new(UIType.Menu_CarnivalActivity,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Activity/CarnivalActivityBoard"])
        { SortIndex = 0 };

    static readonly Purpose<CarnivalDayActivity?> shownDay = new(null);
    static readonly Purpose<ActivityInfo?> shownActivity = new(null);

    public static CarnivalDayActivity? showDay { get => shownDay.Value; private set => shownDay.Value = value; }
    public static ActivityInfo? showActivity { get => shownActivity.Value; private set => shownActivity.Value = value; }

    public Text txtTime;
    public Text txtDes;
    public Text txtProcess;

    /// <summary>The main reward, with its frame, soul-stone mark and sheen.</summary>
    public CommonItemIcon rewardIcon;
    public Slider slider;
    public Button btnPrize;
    public LoopListContent loopListActivity;
    public SceneObject goEmpty;
    public ScrollView scrollView;
    public SceneObject goinitTask;
    public ToggleGroup togDay;
    public ToggleGroup togActivity;
    public List<CarnivalDayTagItem> DayList = [];

    /// <summary>
    /// The rows made so far. They are hidden and reused, so there may be more of them than the
    /// shown sub-activity has tasks.
    /// </summary>
    readonly List<CarnivalTaskItem> existItem = [];
    /// <summary>
    /// The carnival as of the last SetData. The module may drop its own meanwhile, so ResumeUI asks
    /// the module whether there still is one.
    /// </summary>
    CarnivalActivity? carnivalActivity;

    public static void Show() => Show(null, null);

    /// <summary>Without a day it shows the latest one, without a sub-activity the day's first.</summary>
    public static void Show(CarnivalDayActivity? day, ActivityInfo? activity)
    {
        // A day that was not given passes the second check, because null does not equal false.
        // Only a given day that cannot be shown is refused.
        if (Client.Carnival.Activity is null)
            TextTip.Show(NoCarnival);
        else if (day?.CanShow() == false)
            TextTip.Show("活动未开启");
        else
            UI.Dialog.ShowUI<CarnivalActivityBoard>(ThisInfo, () => (showDay, showActivity) = (day, activity));
    }

    public override void SetData()
    {
        if (Client.Carnival.Activity is not null)
            SetData(showDay, showActivity);
    }

    public void SetData(CarnivalDayActivity? day, ActivityInfo? activity)
    {
        carnivalActivity = Client.Carnival.Activity;
        showDay = day;
        showActivity = activity;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (carnivalActivity is null)
        {
            Log.Error("获取开服狂欢活动信息出错！");
            return;
        }
        txtTime.Value = $"活动时间: {carnivalActivity.GetTimeDesc(ActivityTimeType.Normal)}";
        txtDes.Value = carnivalActivity.ShortDesc;
        rewardIcon.SetItemIconData(carnivalActivity.ItemReward.Data, null, "");
        RefreshInfo();
        UpdateList();
    }

    public void RefreshInfo()
    {
        var taken = carnivalActivity!.TaskProgress;
        var all = carnivalActivity.taskGoal;
        txtProcess.Value = $"{taken}/{all}";
        // Without tasks the bar stays at 0 instead of dividing by zero. The cast keeps the
        // fraction: 3 of 12 gives 0.25, not 0.
        slider.Value = all == 0 ? 0 : (float)taken / all;
        PlaxoGrey.SetGrey(btnPrize, !carnivalActivity.CanGetReward);
    }

    public void UpdateList()
    {
        var days = carnivalActivity!.DayActivites;
        goEmpty.Active = days.Count == 0;
        // This comes before the tabs are filled, because it settles showDay, with which each tab
        // compares its own day to mark itself.
        ShowDay(showDay ?? carnivalActivity.LastDayActivity);
        for (var i = 0; i < DayList.Count; i++)
        {
            DayList[i].Object.Active = i < days.Count;
            if (i < days.Count)
                DayList[i].OnSetItemData(days[i]);
        }
    }

    public void ShowDay(CarnivalDayActivity? day)
    {
        if (day is null)
        {
            Log.Error(NoDay);
            return;
        }
        if (day.ActivityInfos.Count > 0)
        {
            // Here showDay is still the day shown before. The chosen sub-activity is therefore
            // kept only when the same day is shown again, and another day starts with its first.
            // Assigning showDay earlier would break this test.
            ShowActivity(day == showDay && showActivity != null ? showActivity : day.ActivityInfos[0]);
            // Filled after ShowActivity, because each tab marks itself by comparing its id with
            // showActivity.
            loopListActivity.setData(day.ActivityInfos);
        }
        showDay = day;
    }

    public void ShowActivity(ActivityInfo? activity)
    {
        if (activity is null)
        {
            Log.Error(NoDay);
            return;
        }
        showActivity = activity;
        var tasks = activity.GetTaskList();
        // Only missing rows are made: with 3 rows and 5 tasks, 2 are added. With 2 tasks after
        // that, the loop below hides the last 3.
        while (existItem.Count < tasks.Count)
            existItem.Add(UI.LoadInstance(goinitTask.Place, $"UI/Item/{ListItemName.CarnivalTaskItem}").Get<CarnivalTaskItem>()!);
        for (var i = 0; i < existItem.Count; i++)
        {
            existItem[i].Object.Active = i < tasks.Count;
            if (i < tasks.Count)
                existItem[i].SetItemData(tasks[i]);
        }
        scrollView.Stop();
        scrollView.Content!.AnchoredPosition = Vector2.Zero;
    }

    public void RefreshDays() => DayList.ForEach(tab => tab.RefreshData());

    public void BtnGetReward()
    {
        var carnival = carnivalActivity!;
        if (!carnival.CanGetReward)
        {
            // The order matters: a reward already taken is named first, then a carnival that still
            // runs, and what remains is that there is nothing to claim.
            TextTip.Show(carnival.HasGetReward ? "奖励已领取" : carnival.IsBegin ? "活动结束时可以领取奖励" : "当前无奖励可以领取");
            return;
        }
        // The amount grows with the tasks whose reward was taken, so room is checked for the
        // present amount before anything is requested.
        if (!RoomCheck.Fits(carnival.NowReward))
            return;
        carnival.GetReward((success, rewards) =>
        {
            if (!success)
                return;
            UI.Dialog.CloseDialog(ThisInfo.Type);
            // The rewards are not null here, since GetReward passes null only together with a
            // failure.
            GetItemDialog.Show($"{carnival.Title}奖励", rewards!);
        });
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        if (Client.Carnival.Activity is null)
        {
            // The carnival ended while another screen covered it. The layer has to finish showing the board before it can close it.
            TextTip.Show(NoCarnival);
            CallLater(static () => UI.Dialog.CloseDialog(ThisInfo.Type), 0);
            return;
        }
        loopListActivity.RefreshItemData();
        RefreshInfo();
        RefreshDays();
        // Hidden rows still hold tasks of a sub-activity shown earlier, so they are skipped.
        foreach (var row in existItem.Where(row => row.Object.Active))
            row.RefreshData();
    }
}
