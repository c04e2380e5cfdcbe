namespace GameClient;

/// <summary>The story: one main task is current at a time, and branch tasks open along the way.</summary>
public class ModMainTask : ClientModule
{
    const string FirstStep = "0-1";

    readonly OrderedDictionary<string, MainTaskInfo> branchTaskList = [];
    readonly OrderedDictionary<string, MainTaskInfo> laterSteps = [];

    public readonly OrderedDictionary<string, MainTaskData> TaskDataItems = [];

    /// <summary>The counts of each story task, by its id.</summary>
    public readonly Dictionary<string, Dictionary<string, long>> StatValue = [];

    public TaskTalkManager CurTalkManager { get; } = new();

    /// <summary>Null while nobody is signed in.</summary>
    public MainTaskInfo? CurTaskInfo { get; private set; }

    internal IEnumerable<MainTaskInfo> BranchTasks => branchTaskList.Values;

    public MainTaskData? this[string taskId] => TaskDataItems.GetValueOrDefault(taskId);

    /// <summary>Without the last row, which only marks the end.</summary>
    public List<MainTaskData> GetAllTaskData() => [.. TaskDataItems.Values.SkipLast(1)];
    public List<MainTaskData> GetAllMainTaskData() => [.. TaskDataItems.Values.Where(data => data.IsMainTask).SkipLast(1)];

    /// <summary>The open tasks, the main task first.</summary>
    public List<MainTaskInfo> NowTaskList() =>
        CurTaskInfo is null ? [] : [.. BranchTasks.Prepend(CurTaskInfo).Where(task => task.IsUnlocked && task.State != TaskState.Rewarded)];

    public void RefreshBranchList()
    {
        foreach (var task in BranchTasks)
            if (task.IsUnlocked)
                task.Enabled = true;
    }

    internal MainTaskData StepOrFirst(JToken id) => this[id.OptString(FirstStep)] ?? TaskDataItems[FirstStep];

    /// <summary>The server ends the story by naming the claimed step again.</summary>
    internal void MoveOn(MainTaskData claimed, JToken nextID)
    {
        var next = StepOrFirst(nextID);
        CurTaskInfo = laterSteps.Remove(next.ID, out var step) ? step : new(next);
        if (CurTaskInfo.CurTaskData == claimed)
            CurTaskInfo.SetState(TaskState.Rewarded);
        else
            CurTaskInfo.Enabled = true;
        RefreshBranchList();
    }

    /// <summary>
    /// The later steps whose talk should be heard before this stage's boss. The player can be ahead of the story, because errands lie
    /// between its stages.
    /// </summary>
    internal List<MainTaskInfo> TalksBefore(CampaignInfo stage)
    {
        List<MainTaskInfo> talks = [];
        if (stage.IsKillBoss)
            return talks;
        foreach (var step in laterSteps.Values)
        {
            var isDue = step.CurTaskData.OpensIsle || (step.IsCampaignTask || step.IsTalkTask) && step.Progress < step.Goal;
            if (isDue && step.PresentTalk != null && !step.IsTold)
                talks.Add(step);
            if (step.IsCampaignTask && step.CurTaskData.GoalParam == $"{stage.Data.MapID}")
                return talks;
        }
        return []; // The story has come this far.
    }

    internal void RemoveBranch(string taskId) => branchTaskList.Remove(taskId);

    public override void InitData(DbAccess db)
    {
        MainTaskData? previous = null;
        foreach (var row in db.Rows("MainTask"))
        {
            var data = new MainTaskData(row);
            TaskDataItems.Add(data.ID, data);
            if (previous != null)
                previous.NextData = data;
            previous = data;
        }

        foreach (var row in db.Rows("MainTaskTalk"))
        {
            var line = new MainTaskTalkData(row);
            this[line.TaskID]?.AddTalk(line);
        }
        foreach (var row in db.OptionalRows("MainTaskDoneTalk"))
        {
            var line = new MainTaskTalkData(row);
            this[line.TaskID]?.AddDoneTalk(line);
        }
    }

    public override void InitInfo(JObject json)
    {
        var story = json["MainTask"].OptObject();
        foreach (var data in TaskDataItems.Values)
            if (data.IsBranchTask)
                branchTaskList.Add(data.ID, new(data));

        var stats = story["Stat"].OptObject();
        foreach (var id in stats.Keys)
        {
            var counts = stats[id].OptObject();
            StatValue[id] = counts.Keys.ToDictionary(key => key, key => counts[key].AsLong());
        }

        CurTaskInfo = new(story);
        var rewarded = story["Reward"].OptObject();
        foreach (var (id, task) in branchTaskList)
            if (rewarded[id].OptBool(false))
                task.SetState(TaskState.Rewarded);
        RefreshBranchList();
        CountAhead();
        Client.EventMgr.AddListener(EventEnum.Task_MainTaskGetReward, OnRewardSeen);
        Client.EventMgr.AddListener(EventEnum.Task_Talk, OnTalkEnded);
    }

    /// <summary>
    /// The steps to come count what the player does already now. Many ask for something that the day or the bag allows only so often,
    /// and the story would stand still for a player who has done it just before.
    /// </summary>
    void CountAhead()
    {
        for (var data = CurTaskInfo!.CurTaskData.NextData; data != null; data = data.NextData)
            if (data.IsMainTask)
                laterSteps.Add(data.ID, new(data));
        foreach (var task in laterSteps.Values.Concat(BranchTasks))
            task.CountAhead();
    }

    /// <summary>The talk starts here and not in a widget, because rewards are claimed on several screens.</summary>
    void OnRewardSeen(EventEnum type, object[] args)
    {
        if (args is [true, ..] && CurTaskInfo is { State: not TaskState.Rewarded })
            GameUI.UI.EventMgr.Greetings.Add(GameUI.Greeting.Talk, CurTalkManager.OnNextTalk);
    }

    void OnTalkEnded(EventEnum type, object[] args)
    {
        foreach (var task in NowTaskList())
            if (task.CurTaskData.IsBranchTask)
                Client.EventMgr.SendEvent(EventEnum.Task_BranchTaskStart, task.CurTaskData.ID);
    }

    public override void ResetInfo()
    {
        Client.EventMgr.RemoveListener(EventEnum.Task_MainTaskGetReward, OnRewardSeen);
        Client.EventMgr.RemoveListener(EventEnum.Task_Talk, OnTalkEnded);
        CurTalkManager.ResetInfo();
        CurTaskInfo?.ResetInfo();
        CurTaskInfo = null;
        foreach (var task in laterSteps.Values.Concat(BranchTasks))
            task.ResetInfo();
        laterSteps.Clear();
        branchTaskList.Clear();
        StatValue.Clear();
    }
}
