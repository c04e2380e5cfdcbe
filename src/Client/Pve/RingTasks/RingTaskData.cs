namespace GameClient;

/// <summary>A ring task's row of the table.</summary>
public class RingTaskData(SqliteDataReader reader)
{
    public readonly string ID = reader.GetValue<string>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly int Grade = reader.GetValue<int>("Grade");

    /// <summary>The seconds that the hero walks.</summary>
    public readonly int Time = reader.GetValue<int>("Time");
    public readonly int GoldCost = reader.GetValue<int>("GoldCost");

    /// <summary>The price of finishing at once when no time is left.</summary>
    public readonly int GemCost = reader.GetValue<int>("GemCost");
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];
    public readonly SpriteData Frame = Client.Icon[reader.GetValue<int>("Frame")];

    /// <summary>"$" stands for the name of the destination.</summary>
    public readonly string Description = reader.GetValue<string>("Description");
    public readonly int? TaskNPC = reader.OptValue("TaskNPC", -1);
    public readonly string TaskType = reader.GetValue<string>("TaskType");
    public readonly string TaskParam = reader.GetValue<string>("TaskParam");
    public readonly int TaskGoal = reader.GetValue<int>("TaskGoal");
    public readonly string GotoBtnText = reader.GetValue<string>("GotoBtnText");
    public readonly string GotoViewName = reader.GetValue<string>("GotoViewName");
    public readonly string GotoViewArgs = reader.GetValue<string>("GotoViewArgs");

    /// <summary>Null for a task without talk lines.</summary>
    public List<RingTaskTalkData>? TalkItems { get; private set; }

    public bool IsDevoteTask => TaskType == "DevoteItem";

    public string GetTaskTypeDesc => TaskType switch
    {
        "DevoteItem" => "【材料】",
        "RingTaskTalk" => "【交谈】",
        "ArenaStart" or "PlayConquest" => "【挑战】",
        _ => "【试炼】",
    };

    /// <summary>What a hand-in task asks for; null for other tasks.</summary>
    public ItemAmount? GetDevoteItem => IsDevoteTask ? new(int.Parse(TaskParam), TaskGoal) : null;

    public void AddTalkData(RingTaskTalkData data) => (TalkItems ??= []).Add(data);
}
