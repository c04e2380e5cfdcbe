/*
 * Lists the guild's dispatch tasks and lets the player exchange them for others. Show first checks
 * guild and unlocking, then loads the tasks, and Open brings up the menu once they have come.
 * ShowContent fills the list and the refresh counter, and runs again after each successful reload.
 * NowInfo carries the chosen task from a row to the formation board.
 */
namespace GameUI;

/// <summary>The guild's menu of dispatch tasks.</summary>
public sealed class ImmortalTaskBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_ImmortalTask,
        [UIItemName.GUILD_MENU_BACKGROUND_NOCLICK, "UI/Dialog/ImmortalTask/ImmortalTaskBoard", UIItemName.DIALOG_GUILD_TOP, UIItemName.DIALOG_GUILD_BOTTOM])
    {
        SortIndex = 0,
    };

    public Text txtTitle;
    public Text txtRefreshTimes;
    public SceneObject goEmpty;
    public LoopListContent taskItemList;

    static readonly Purpose<ImmortalTaskInfo?> chosenTask = new(null);

    /// <summary>The task whose heroes the formation board chooses.</summary>
    public static ImmortalTaskInfo? NowInfo { get => chosenTask.Value; set => chosenTask.Value = value; }

    static ModImmortalTask Tasks => Client.ImmortalTask;

    public static void Show()
    {
        var func = Tasks.GetFunc();
        // The first reason that applies is told: a player without a guild hears of the guild even
        // if the function is locked as well.
        var refusal =
            Client.Me.Guild == null ? $"{func.DisplayName}在加入{Client.Guild.GetFunc().DisplayName}后开启"
            : func.Unlocked ? null
            : func.Description;
        if (refusal != null)
        {
            AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
            TextTip.Show(refusal);
        }
        else if (UI.Dialog.CurrentMenu != ThisInfo.Type)
            Tasks.UpdateInfo(Open);
        else if (UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();
    }

    static void Open(bool isLoaded)
    {
        // The menu is tested again because it may have been opened while the request was under
        // way, for example by a second tap.
        if (!isLoaded)
            TextTip.Show("一大波任务正在袭来...");
        else if (UI.Dialog.CurrentMenu != ThisInfo.Type)
            UI.Dialog.ShowUI<ImmortalTaskBoard>(ThisInfo);
    }

    public override void SetData()
    {
        txtTitle.Value = Tasks.GetFunc().DisplayName;
        ShowContent();
    }

    public void ShowContent()
    {
        ShowRefreshes();
        var tasks = Tasks.TaskInfoList;
        goEmpty.Active = tasks.Count == 0;
        if (tasks.Count == 0)
            Log.Error("======= 无任务信息 ======");
        // An empty list is handed over too, so that no rows of earlier tasks remain.
        taskItemList.setData(tasks);
    }

    void ShowRefreshes() => txtRefreshTimes.Value = $"刷新次数：{Tasks.TodayRefreshedTimes}/{Tasks.TodayCanRefreshTimes}";

    /// <summary>
    /// Only the counter is drawn again. Rows whose task has changed its state meanwhile, such as
    /// one just started, notice it in their own OnFrame.
    /// </summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        ShowRefreshes();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Tasks.GetFunc());

    public void BtnRefreshTask()
    {
        // With IsRenewed set, the tasks are merely loaded again, and neither the refresh limit nor
        // the check for open tasks applies.
        if (Tasks.IsRenewed)
        {
            Tasks.UpdateInfo(success =>
            {
                if (success && this)
                    ShowContent();
            });
            return;
        }
        if (Tasks.TodayRefreshedTimes >= Tasks.TodayCanRefreshTimes)
        {
            TextTip.Show("任务刷新次数不足");
            return;
        }
        // A finished task whose reward is unclaimed still has a start time and counts as taken.
        // TrueForAll also holds for an empty list, so that is refused as well.
        if (Tasks.GetTaskInfoList().TrueForAll(task => task.StartTime != 0))
        {
            TextTip.Show("差事都有人去了，没有可换的");
            return;
        }
        Tasks.RefreshInfo(success =>
        {
            if (success)
                ShowContent();
        }, owner: this);
    }
}
