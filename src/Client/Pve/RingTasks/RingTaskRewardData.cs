namespace GameClient;

/// <summary>A line of the reward table, as the rules show it. The server tells what a task really pays.</summary>
public class RingTaskRewardData
{
    const int Columns = 4;

    /// <summary>The rules leave out the lines of ring 0.</summary>
    public readonly int Ring;
    public readonly int Grade;
    public readonly List<ItemAmount> RewardList = [];

    public RingTaskRewardData(SqliteDataReader reader)
    {
        Ring = reader.GetValue<int>("Ring");
        Grade = reader.GetValue<int>("Grade");
        for (var n = 1; n <= Columns; n++)
            if (reader.GetNullable<int>($"Reward{n}_ID") is { } item && reader.GetNullable<int>($"Reward{n}_Amount") is { } amount)
                RewardList.Add(new(item, amount));
        foreach (var reward in RewardList)
            reward.Data.GetWayInfo.DroppedInRingTasks = true;
    }
}
