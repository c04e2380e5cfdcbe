/*
 * Holds the fixed definition of a task, read from a database row or from JSON, while TaskInfo
 * keeps the player's state and builds its checker from TaskType, TaskParam and TaskGoal. Only the
 * database constructor reads a score and records on each reward item that tasks give it. ToJson
 * writes the keys that the JSON constructor reads, so a change to one needs the same change in the
 * other.
 */
namespace GameClient;

/// <summary>A task's requirement and reward. Activities supply theirs as JSON.</summary>
public class TaskData
{
    const int MostRewards = 7;

    public readonly int ID;
    public readonly int Sort;
    public readonly string Name;
    public readonly SpriteData Icon;
    public readonly string Description;
    public readonly TaskMode TaskMode;
    public readonly int RequireLevel;
    /// <summary>
    /// Null means no prerequisite. TaskInfo.FindRequired by default looks the ID up only for
    /// normal, daily and achievement tasks.
    /// </summary>
    public readonly int? RequireTaskID;

    /// <summary>The condition, as <see cref="TaskChecker.CreateChecker(string?, string?, int, ITaskStat?)"/> knows it.</summary>
    public readonly string TaskType;
    public readonly string TaskParam;
    public readonly int TaskGoal;

    /// <summary>The button that leads to the screen where the task is done.</summary>
    public readonly string GotoBtnText, GotoViewName, GotoViewArgs;
    public readonly List<ItemAmount> RewardList = [];

    /// <summary>The daily or achievement points that the task gives.</summary>
    public readonly int ScoreGet;

    public TaskData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Sort = reader.OptValue("Sort", 0);
        Name = reader.GetValue<string>("Name");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        Description = reader.GetValue<string>("Description");
        TaskMode = (TaskMode)reader.GetValue<int>("TaskMode");
        RequireLevel = reader.GetValue<int>("RequireLevel");
        RequireTaskID = reader.GetNullable<int>("RequireTask");
        TaskType = reader.GetValue<string>("TaskType");
        TaskParam = reader.GetValue<string>("TaskParam");
        TaskGoal = reader.GetValue<int>("TaskGoal");
        GotoBtnText = reader.GetValue<string>("GotoBtnText");
        GotoViewName = reader.GetValue<string>("GotoViewName");
        GotoViewArgs = reader.GetValue<string>("GotoViewArgs");
        for (var i = 1; i <= MostRewards; i++)
        {
            // An empty slot is skipped and does not end the loop: a row with only Reward1 and
            // Reward3 filled gives two rewards. The amount is read only for a filled slot.
            if (reader.GetNullable<int>($"Reward{i}_ID") is not { } item)
                continue;
            var reward = new ItemAmount(item, reader.GetValue<int>($"Reward{i}_Amount"));
            RewardList.Add(reward);
            // AddTo reads TaskMode and TaskType, so both must be assigned before this loop runs.
            AddTo(reward.Data.GetWayInfo);
        }
        ScoreGet = reader.OptValue("TaskScore", 0);
    }

    public TaskData(JObject json)
    {
        ID = json["ID"].AsInt();
        Sort = json["Sort"].OptInt(0);
        Name = json["Name"].AsString();
        Icon = Client.Icon[json["Icon"].OptInt(0)];
        Description = json["Description"].OptString();
        TaskMode = json["TaskMode"].AsEnum<TaskMode>();
        RequireLevel = json["RequireLevel"].OptInt(1);
        RequireTaskID = json["RequireTask"].GetInt();
        TaskType = json["TaskType"].AsString();
        TaskParam = json["TaskParam"].OptString();
        TaskGoal = json["TaskGoal"].AsInt();
        GotoBtnText = json["GotoBtnText"].OptString();
        GotoViewName = json["GotoViewName"].OptString();
        GotoViewArgs = json["GotoViewArgs"].OptString();
        RewardList = json["Reward"].OptArray().ToList(reward => new ItemAmount(reward["ItemID"].AsInt(), reward["Amount"].AsInt()));
    }

    /// <summary>Some tasks stand on the screens of their features and not among the others.</summary>
    void AddTo(ItemGetWayInfo ways)
    {
        // The first match wins, so a MazeTower task sets only the maze flag, whatever its type. In
        // the last case the Contains check lists a mode once, even if many tasks of that mode
        // reward the item.
        if (TaskMode == TaskMode.MazeTower)
            ways.DroppedInMaze = true;
        else if (TaskType == "WorldBossFloor")
            ways.DroppedInWorldBoss = true;
        else if (!ways.DroppedTasks.Contains(TaskMode))
            ways.DroppedTasks.Add(TaskMode);
    }

    /// <summary>The player's task of this row, or null.</summary>
    public TaskInfo? MyInfo => Client.Task[ID];

    /// <summary>
    /// TaskMode is written as its number. ScoreGet is not written, so a task read back from this
    /// JSON has a score of 0.
    /// </summary>
    public JObject ToJson() => new()
    {
        ["ID"] = ID, ["Sort"] = Sort, ["Name"] = Name, ["Icon"] = Icon.ID, ["Description"] = Description, ["TaskMode"] = (int)TaskMode,
        ["RequireLevel"] = RequireLevel, ["RequireTask"] = RequireTaskID, ["TaskType"] = TaskType, ["TaskParam"] = TaskParam,
        ["TaskGoal"] = TaskGoal, ["GotoBtnText"] = GotoBtnText, ["GotoViewName"] = GotoViewName, ["GotoViewArgs"] = GotoViewArgs,
        ["Reward"] = JArray.From(RewardList, reward => new JObject { ["ItemID"] = reward.Data.ID, ["Amount"] = reward.Amount }),
    };
}
