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

    /// <summary>Opens the map at the task's stage. A talk task plays its talk instead, which the player may have missed.</summary>
    public void GotoCampiagn()
    {
        if (info is { IsTalkTask: true })
        {
            Client.MainTask.CurTalkManager.OnNextTalk();
            return;
        }
        var stage = int.TryParse(info?.CurTaskData.GoalParam, out var id) ? Client.Campaign[id] : null;
        AdventureWorldBoard.Show(stage, isAudio: false);
    }
}
