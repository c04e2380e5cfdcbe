namespace GameClient;

/// <summary>A step of the story, or a branch task that hangs on one.</summary>
public class MainTaskData
{
    const int MostRewards = 4;

    List<MainTaskTalkData>? talkItems;

    /// <summary>The isle and the step, such as "1-3".</summary>
    public readonly string ID;
    public readonly string? ParentID;
    public readonly string Name;
    public readonly string Description;

    /// <summary>The goal in the markup of <see cref="GameUI.TextEx"/>.</summary>
    public readonly string GoalDesc;

    /// <summary>The screen where the task is done and its arguments, as the <see cref="GameUI.GoToTable"/> knows them.</summary>
    public readonly string TaskType;
    public readonly string TaskParam;

    /// <summary>The condition's name, parameter and goal.</summary>
    public readonly string GoalType;
    public readonly string GoalParam;
    public readonly int GoalNum;
    public readonly List<ItemAmount> RewardList = [];

    public MainTaskData(SqliteDataReader reader)
    {
        ID = reader.GetValue<string>("ID");
        ParentID = reader.GetNullableString("ParentID");
        Name = reader.GetValue<string>("Name");
        Description = reader.GetValue<string>("Description");
        GoalDesc = reader.GetValue<string>("GoalDesc");
        TaskType = reader.GetValue<string>("DoTaskType");
        TaskParam = reader.GetValue<string>("DoTaskParam");
        GoalType = reader.GetValue<string>("TaskType");
        GoalParam = reader.GetValue<string>("TaskParam");
        GoalNum = reader.GetValue<int>("TaskGoal");
        for (var i = 1; i <= MostRewards; i++)
            if (reader.GetNullable<int>($"Reward{i}_ID") is { } item)
                RewardList.Add(new(item, reader.GetValue<int>($"Reward{i}_Amount")));
    }

    /// <summary>The next row of the table; null at the end of the story.</summary>
    public MainTaskData? NextData { get; internal set; }

    public bool IsMainTask => string.IsNullOrEmpty(ParentID);
    public bool IsBranchTask => !IsMainTask;
    public bool IsCampaignTask => GoalType == "TaskCampaign";

    /// <summary>The talk that opens the step, or null.</summary>
    public List<MainTaskTalkData>? TalkItems => talkItems;

    /// <summary>The talk for players who have done the task before its turn, or null.</summary>
    internal List<MainTaskTalkData>? DoneTalk { get; private set; }

    /// <summary>The talk of an isle's first step also tells how the isle before it has ended, and lets the bell ring.</summary>
    internal bool OpensIsle => IsMainTask && ID.EndsWith("-1", StringComparison.Ordinal);

    public List<MainTaskInfo> BranchTaskList => [.. Client.MainTask.BranchTasks.Where(task => task.CurTaskData.ParentID == ID)];

    internal void AddTalk(MainTaskTalkData line) => (talkItems ??= []).Add(line);
    internal void AddDoneTalk(MainTaskTalkData line) => (DoneTalk ??= []).Add(line);
}
