namespace GameUI;

/// <summary>A story task with its rewards and buttons. A tap shows or hides its description.</summary>
public sealed class MainTaskItem : Component, IPointerClick
{
    public Text labName;
    public Text labProgress;
    public Text txtDescription;
    public TextEx txtExTarget;
    public LoopListContent Rewards;

    /// <summary>Its parent is the button that claims the reward.</summary>
    public Image imgStateTag;
    public SceneObject goDetail;
    public SceneObject MainType;
    public SceneObject branchType;
    public SceneObject gotoButton;
    public bool isShowDetail;

    public MainTaskInfo? info { get; private set; }

    public void SetItemData(MainTaskInfo? task)
    {
        if (task == null)
            return;
        info = task;
        task.CheckProgress();
        var data = task.CurTaskData;
        var state = task.Progress < task.Goal ? "<color=#FF0000>未完成</color>" : "<color=#359040FF>已完成</color>";
        Object.Name = data.ID;
        MainType.Active = data.IsMainTask;
        branchType.Active = data.IsBranchTask;
        gotoButton.Active = data.IsMainTask && !task.IsCompleted;
        PlaxoGrey.SetGrey(gotoButton.Get<Button>()!, GoToTable.LockOf(data.TaskType, data.TaskParam) != null);
        imgStateTag.Place.Parent!.Object.Active = task.State is TaskState.Completed or TaskState.Rewarded;
        labName.Value = data.Name;
        labProgress.Value = $"当前进度（{state}）";
        txtExTarget.mContent = data.GoalDesc;
        txtDescription.Value = $"任务需求\n<size=28>{data.Description}</size>";
        goDetail.Active = isShowDetail;
        Rewards.setData(task.GetTaskReward());
    }

    public void RefreshData() => SetItemData(info);

    public void OnPointerClick(PointerEvent e) => goDetail.Active = isShowDetail = !isShowDetail;

    public void BtnGetRewards()
    {
        if (info == null)
            return;
        if (TaskClaim.Allows(info.State, info.GetTaskReward()))
            TaskClaim.Claim(info);
        else if (info.State == TaskState.Rewarded)
            Object.Active = false;
    }

    /// <summary>
    /// Opens the map at the task's stage, or the screen where another task is done. A talk task plays its talk, which the player may
    /// have missed.
    /// </summary>
    public void GotoCampiagn()
    {
        if (info is not { } task)
            return;
        var data = task.CurTaskData;
        if (task.IsTalkTask)
            Client.MainTask.CurTalkManager.OnNextTalk();
        else if (task.IsCampaignTask || data.TaskType == "")
            AdventureWorldBoard.Show(int.TryParse(data.GoalParam, out var stage) ? Client.Campaign[stage] : null, isAudio: false);
        else if (FightGate.Pass(FightStep.GoElsewhere))
            GoToTable.Open(data.TaskType, data.TaskParam);
    }
}
