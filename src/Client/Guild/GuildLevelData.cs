/*
 * Holds one row of the guild level table, read column by column in the constructor, and turns its
 * limits into the text that the hall shows for a level.
 */
namespace GameClient;

/// <summary>What a guild of one level gets.</summary>
public class GuildLevelData
{
    const int RewardColumns = 3;

    /// <summary>The total experience at which this level is complete.</summary>
    public readonly int Exp;
    public readonly int MemberLimit;
    public readonly List<ItemAmount> DailyReward = [];

    /// <summary>The percentage by which immortal tasks take less time.</summary>
    public readonly float ImmortalBoost;
    public readonly int ImmortalCount;
    public readonly int ImmortalRefresh;
    public readonly int DevoteCount;

    public GuildLevelData(SqliteDataReader reader)
    {
        Exp = reader.GetValue<int>("Exp");
        MemberLimit = reader.GetValue<int>("MemberLimit");
        // Reward columns are numbered from 1. A null ID skips its slot, and the amount is then not
        // read: with only Reward1_ID and Reward3_ID filled, DailyReward has two entries, in column
        // order.
        for (var i = 1; i <= RewardColumns; i++)
            if (reader.GetNullable<int>($"Reward{i}_ID") is { } item)
                DailyReward.Add(new(item, reader.GetValue<int>($"Reward{i}_Amount")));
        ImmortalBoost = reader.GetValue<float>("ImmortalBoost");
        ImmortalCount = reader.GetValue<int>("ImmortalCount");
        ImmortalRefresh = reader.GetValue<int>("ImmortalRefresh");
        DevoteCount = reader.GetValue<int>("DevoteCount");
    }

    /// <summary>
    /// DailyReward is left out, because the hall shows it as icons. ImmortalBoost is printed
    /// unscaled before the percent sign.
    /// </summary>
    public string GetLevelDesc() =>
        $"帮会成员数量上限：{Colored.DarkGreen(MemberLimit)}\n" +
        $"勤务殿任务所需时间减少：{Colored.DarkGreen(ImmortalBoost)}%\n" +
        $"勤务殿每日任务数量：{Colored.DarkGreen(ImmortalCount)}\n" +
        $"勤务殿每日任务刷新次数：{Colored.DarkGreen(ImmortalRefresh)}\n" +
        $"每日捐献帮贡次数：{Colored.DarkGreen(DevoteCount)}\n";
}
