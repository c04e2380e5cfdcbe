using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A task of an activity with its progress and rewards. A tap on the row claims them.</summary>
public class ActivityTaskItem : Component, IPointerClick, IWorth
{
    public Text labName;

    /// <summary>Its parent is its background and is hidden with it.</summary>
    public Text labProgress;
    public Text txtStateTag;
    public Image imgStateTag;

    /// <summary>The plate under the words "领奖励".</summary>
    public SceneObject? goClaim;
    public TaskGoToButton? goToButton;

    /// <summary>Lets the row give way under a tap.</summary>
    public PressScale button;
    public SceneObject? posReward;
    public CommonRedPoint redPoint;
    public Color colHasReward;
    public Color colRewarded;

    readonly List<CommonItemIcon> listReward = [];

    public TaskInfo? info { get; private set; }

    /// <summary>As long as the row has nothing to give, its go-to button comes first.</summary>
    FirstChoice.Worth? IWorth.Worth => info switch
    {
        { State: TaskState.Rewarded } => FirstChoice.Worth.Spent,
        { CanGetReward: false } => FirstChoice.Worth.Aside,
        _ => null,
    };

    public virtual void SetItemData(TaskInfo? task)
    {
        if (task is null)
            return;
        info = task;
        var data = task.Data;
        var isOpen = task.State is TaskState.Locked or TaskState.Doing;
        var isDone = task.State is TaskState.Completed or TaskState.Rewarded;
        Object.Name = $"{data.ID}";
        labName.Value = data.Name;
        redPoint.SetData(task.NotifyMark);
        if (goToButton)
        {
            goToButton.SetData(data.GotoViewName, data.GotoViewArgs, data.GotoBtnText);
            goToButton.Object.Active = isOpen && data.GotoViewName != "";

            // The remote control stops at the row to claim its reward, and otherwise only at its button, unless that is grey.
            if (Object.Get<FocusItem>() is var row && row)
                row.IsActive = !goToButton.Object.Active || GoToTable.LockOf(data.GotoViewName, data.GotoViewArgs) != null;
        }
        labProgress.Place.Parent!.Object.Active = !isDone;
        imgStateTag.Object.Active = isDone;
        if (goClaim)
            goClaim.Active = task.CanGetReward;
        if (isDone)
        {
            txtStateTag.Value = task.CanGetReward ? "领奖励" : "已领";
            txtStateTag.Color = task.CanGetReward ? colHasReward : colRewarded;
            imgStateTag.Color = goClaim && task.CanGetReward ? Color.Clear : txtStateTag.Color;
        }
        else
        {
            labProgress.Value = ProgressText(task);
            button.Active = task.State == TaskState.Doing;
        }
        if (posReward)
            ActivityIcons.Show(data.RewardList, posReward, listReward);
    }

    internal static string ProgressText(TaskInfo task) => task.State switch
    {
        TaskState.Locked => "未开启",
        TaskState.Doing => task.ProgressStr,
        TaskState.Fail => "未完成",
        _ => "",
    };

    public void RefreshData() => SetItemData(info);

    public void OnPointerClick(PointerEvent e) => Claim();

    public void Claim()
    {
        if (info is not { } task)
            return;
        if (!task.CanGetReward)
        {
            TextTip.Show(task.State switch
            {
                TaskState.Locked => "任务尚未开启",
                TaskState.Rewarded => "奖励已领取",
                _ => "任务尚未完成",
            });
            return;
        }
        if (!RoomCheck.Fits(task.Data.RewardList))
            return;
        task.GetReward((success, rewards) =>
        {
            if (!success)
                return;
            GetItemDialog.Show(task.Data.Name, rewards!);
            if (this)
                RefreshData();
        });
    }
}
