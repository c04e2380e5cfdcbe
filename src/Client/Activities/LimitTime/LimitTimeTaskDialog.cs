/*
 * Presents the task that the module's GetShowTask picks and lets the player claim its reward.
 * SetData fetches that task, and ShowTaskInfo fills the widgets and keeps it in nowInfo, which
 * Tick and BtnGetReward then work on. The module builds new task objects when the server's list
 * arrives, so the event handler fetches again rather than keep a stale one.
 */
namespace GameUI;

/// <summary>The current limited-time task with its count-down, progress and reward.</summary>
public sealed class LimitTimeTaskDialog : DialogUI
{
    const float TickSeconds = 1;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_LimitTimeTask,
        [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/LimitTimeTaskDialog"]) { IsNotCloseClear = true };

    public RawImage imgBG;
    public Text txtTip;
    public Text txtTaskProgress;
    public Slider sliTaskProgress;
    public CommonItemIcon iconReward;
    public SceneObject goRewardButton;
    public TaskGoToButton goToButton;

    LimitTimeTaskInfo? nowInfo;

    public static void Show()
    {
        if (FuncLock.Pass(Client.LimitTimeTask.GetFunc()))
            UI.Dialog.ShowUI<LimitTimeTaskDialog>(ThisInfo);
    }

    protected override void OnEnabled()
    {
        Client.Timer.Repeat(this, TickSeconds, Tick);
        Client.EventMgr.Listen(this, OnTasksReplaced, EventEnum.System_LimitTimeTaskInited);
    }

    void OnTasksReplaced(EventEnum type, object[] args)
    {
        // With no task left, SetData closes the current dialog without naming it, so it may run
        // only while that is this one. ResumeUI catches up on what was skipped.
        if (UI.Dialog.CurrentDialog == ThisInfo.Type)
            SetData();
    }

    public override void SetData() => ShowTaskInfo(Client.LimitTimeTask.GetShowTask());

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    void Tick()
    {
        if (nowInfo is null || UI.Dialog.CurrentDialog != ThisInfo.Type)
            return;
        txtTip.Value = nowInfo.Desc;
        // GetShowTask passes over failed tasks, so this moves on to the next one or closes the
        // dialog.
        if (nowInfo is { IsTimeUp: true, IsCompleted: false })
            SetData();
    }

    public void ShowTaskInfo(LimitTimeTaskInfo? task)
    {
        // Stored before the null check, so that Tick has nothing to update once the dialog is told
        // to close.
        nowInfo = task;
        if (task is null)
        {
            UI.Dialog.CloseUI();
            return;
        }
        var data = task.Data;
        task.Read();
        goToButton.SetData(data.GotoViewName, data.GotoViewArgs, data.GotoBtnText);
        goToButton.Object.Active = !task.IsCompleted && !task.IsTimeUp;
        goRewardButton.Active = task.IsCompleted && !task.Rewarded;
        imgBG.Texture = AtlasManager.GetTextureNotAtlas(data.BGImage.AtlasName, data.BGImage.SpriteName);
        txtTip.Value = task.Desc;
        if (task.Goal != 0)
            sliTaskProgress.Value = task.Progress;
        txtTaskProgress.Value = task.IsCompleted ? "已完成" : task.ProgressStr;
        CommonItemIcon.Fill([iconReward], data.RewardList);
    }

    public void BtnGetReward()
    {
        // The reply comes later, when nowInfo may already be another task, so the callback keeps
        // to the one that was claimed.
        if (nowInfo is not { } task)
            return;
        if (!task.IsCompleted)
            TextTip.Show(task.IsTimeUp ? "任务已超时" : "任务未完成");
        else if (task.Rewarded)
            TextTip.Show("奖励已领取");
        else
            task.GetReward((success, rewards) =>
            {
                if (!success)
                    return;
                // GetReward has already set Rewarded, so GetShowTask now yields the next task,
                // which raises its own mark.
                task.NotifyMark.ChangeNotify(false);
                Client.LimitTimeTask.GetShowTask()?.CheckNotify();
                // Refilled before the reward is shown, while the current dialog can still be this
                // one.
                if (UI.Dialog.CurrentDialog == ThisInfo.Type)
                    SetData();
                GetItemDialog.Show("获得奖励", rewards!);
                if (LimitTimeTaskName.instacne)
                    LimitTimeTaskName.instacne.RefreshData();
            });
    }
}
