/*
 * Reads one timed task from the reader's current row: its goal, texts, pictures, time limit and
 * reward. The rows form a chain through PrvData, so the loader must go through them in order and
 * pass each the one before, or null for the first.
 */
namespace GameClient;

/// <summary>A row of the table LimitTime.</summary>
public sealed class LimitTimeTaskData(SqliteDataReader reader, LimitTimeTaskData? previous)
{
    /// <summary>
    /// The Time column is in hours: 2 becomes 7200 seconds.
    /// </summary>
    const int SecondsPerHour = 3600;

    public readonly string ID = reader.GetValue<string>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly string Description = reader.GetValue<string>("Description");

    /// <summary>The seconds allowed.</summary>
    public readonly int Time = reader.GetValue<int>("Time") * SecondsPerHour;
    /// <summary>
    /// The column holds a key that is looked up while the row is read, so Client.Icon has to be
    /// loaded by then.
    /// </summary>
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];
    public readonly SpriteData BGImage = Client.Icon[reader.GetValue<int>("BGImage")];
    public readonly string TaskType = reader.GetValue<string>("TaskType");
    public readonly string TaskParam = reader.GetValue<string>("TaskParam");
    public readonly int TaskGoal = reader.GetValue<int>("TaskGoal");
    public readonly string GotoBtnText = reader.GetValue<string>("GotoBtnText");
    public readonly string GotoViewName = reader.GetValue<string>("GotoViewName");
    public readonly string GotoViewArgs = reader.GetValue<string>("GotoViewArgs");

    /// <summary>
    /// A null Reward1_ID gives an empty list, and the amount is then not read.
    /// </summary>
    public readonly List<ItemAmount> RewardList =
        reader.GetNullable<int>("Reward1_ID") is { } item ? [new ItemAmount(item, reader.GetValue<int>("Reward1_Amount"))] : [];

    /// <summary>The row before this one; this task's time starts when that one ends.</summary>
    public readonly LimitTimeTaskData? PrvData = previous;
}
