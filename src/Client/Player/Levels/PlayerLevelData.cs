/*
 * Holds what one player level requires and grants, read once from a database row and not
 * reassigned afterwards.
 */
namespace GameClient;

public class PlayerLevelData
{
    public const int LevelUpRewardCount = 5;

    /// <summary>The total experience at which the level is complete.</summary>
    public readonly int Exp;
    public readonly int MaxStamina;
    public readonly int FriendLimit;

    public readonly List<RewardItemInfo> LevelUpReward = [];

    public PlayerLevelData(SqliteDataReader reader)
    {
        Exp = reader.GetValue<int>("Exp");
        MaxStamina = reader.GetValue<int>("MaxStamina");
        FriendLimit = reader.GetValue<int>("FriendLimit");
        // Columns count from 1, and a null ID skips its slot. With only Reward1 and Reward3
        // filled, the list has two entries, so its indexes don't match column numbers.
        for (var i = 1; i <= LevelUpRewardCount; i++)
            if (reader.GetNullable<int>($"Reward{i}_ID") is { } item)
                LevelUpReward.Add(new(item, reader.GetValue<int>($"Reward{i}_Amount")));
    }
}
