/*
 * Shows one tier of the first recharge at a time, with its price, rewards and buttons. SetData
 * starts at the first tier, the arrow buttons go through Turn to a neighbour, and both end in
 * ShowTaskInfo, which fills the dialog and leaves the state-dependent parts to UpdateInfo. The
 * fields tier and index must move together: one supplies the data, the other picks the title
 * picture. Resuming repeats only UpdateInfo, because the tier's state may have changed meanwhile.
 */
namespace GameUI;

/// <summary>Pages through the tiers of the first recharge and offers the recharge or its reward.</summary>
public sealed class FirstRechargeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_FirstRecharge,
        [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/FirstRechargeDialog"]) { IsNotCloseClear = true };

    public LoopListContent rewardList;
    public TaskGoToButton rechargeButton;
    public Button rewardButton;
    public SceneObject goLeftButton;
    public SceneObject goRightButton;

    /// <summary>The pictures of the first, the second and all later tiers.</summary>
    public List<SceneObject> goTitles = [];
    public List<Text> txtPrices = [];
    public Text txtName;
    public ActivityTaskItem taskItem;

    /// <summary>The least time between two turns of the page, in seconds.</summary>
    public float ClickInterval;

    /// <summary>
    /// Ids of the tiers seen so far; as a set it counts a tier once, however often the player pages
    /// back to it.
    /// </summary>
    readonly HashSet<int> readList = [];
    ActivityInfo activity;
    TaskInfo? tier;
    int index;
    /// <summary>
    /// Negative infinity makes the gap before the first turn infinite, so that turn is not refused.
    /// </summary>
    double lastClickTime = double.NegativeInfinity;

    public static void Show()
    {
        if (!FuncLock.Pass(Client.Activity.GetFunc(ActivityType.FirstPay)))
            return;
        if (Client.Activity.GetActivityByType(ActivityType.FirstPay) is { TaskList.Count: > 0 } activity)
            UI.Dialog.ShowUI<FirstRechargeDialog>(ThisInfo, dialog => dialog.SetData(activity));
        else
            TextTip.Show("未查询到活动");
    }

    public void SetData(ActivityInfo activity)
    {
        this.activity = activity;
        index = 0;
        ShowTaskInfo(activity.TaskList.Values.FirstOrDefault());
        goLeftButton.Active = goRightButton.Active = activity.TaskList.Count > 1;
    }

    /// <summary>
    /// The caller sets index first, because the title picture is chosen from it; null leaves the
    /// shown tier as it was.
    /// </summary>
    public void ShowTaskInfo(TaskInfo? task)
    {
        if (task is null)
            return;
        tier = task;
        var data = task.Data;
        SetRead(data.ID);
        // Clamps to the last picture: with 3 pictures, index 1 shows the second, and indexes 2 and
        // 4 both show the third.
        for (var i = 0; i < goTitles.Count; i++)
            goTitles[i].Active = i == Math.Min(index, goTitles.Count - 1);

        // The goal counts orders; the tier's price is the condition's parameter.
        var price = task.TaskChecker is FirstPayChecker ? data.TaskParam : $"{task.Goal}";
        foreach (var text in txtPrices)
            text.Value = $"{price}{Client.Config.GetValue("PriceUnit", "元")}及以上";
        txtName.Value = data.Name;
        rechargeButton.SetData(data.GotoViewName, data.GotoViewArgs, data.GotoBtnText);
        taskItem.SetItemData(task);
        rewardList.setData(data.RewardList.ConvertAll(reward => new RewardItemInfo(reward)));
        UpdateInfo();
    }

    public void SetRead(int taskID)
    {
        readList.Add(taskID);
        // The activity counts as read only after the player has looked at as many tiers as it has.
        if (readList.Count >= activity.TaskList.Count)
            activity.Read();
    }

    public void UpdateInfo()
    {
        if (tier is null)
            return;
        // A completed tier has its reward waiting, so the recharge button gives way to the reward
        // button.
        rechargeButton.Object.Active = tier.State != TaskState.Completed;
        rewardButton.Object.Active = tier.State is TaskState.Completed or TaskState.Rewarded;
        rewardButton.Text = tier.State == TaskState.Rewarded ? "已领取" : "领取奖励";
        PlaxoGrey.SetGreyMaterailAll(rewardButton.Object.GetBelow<Image>()!, tier.State == TaskState.Rewarded);
        taskItem.RefreshData();
    }

    public void ShowNextRecharge() => Turn(1, wrapTo: 0);
    public void ShowPreRecharge() => Turn(-1, wrapTo: activity.TaskList.Count - 1);

    void Turn(int step, int wrapTo)
    {
        if (TooQuick())
        {
            TextTip.Show("点太快啦");
            return;
        }
        // Neighbours are found by id, so tiers need consecutive ids in list order; a gap would
        // wrap early. With ids 11 to 13, a step on from 13 finds no 14, so index becomes 0 and the
        // first tier is shown. A step back from 11 goes to index 2, the last.
        var next = activity.GetTaskInfo(tier!.Data.ID + step);
        index = next is null ? wrapTo : index + step;
        ShowTaskInfo(next ?? activity.TaskList.GetAt(wrapTo).Value);
    }

    public bool TooQuick()
    {
        var sinceLast = Time.RealNow - lastClickTime;
        // Refused clicks are recorded too, so steady tapping stays blocked. With an interval of
        // 0.5, clicks at 10.0, 10.4 and 10.8 let only the first through.
        lastClickTime = Time.RealNow;
        return sinceLast <= ClickInterval;
    }

    public void Claim() => taskItem.Claim();

    public override void ResumeUI()
    {
        base.ResumeUI();
        UpdateInfo();
    }
}
