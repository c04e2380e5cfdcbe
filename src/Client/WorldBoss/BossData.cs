namespace GameClient;

/// <summary>A boss that many players fight together: who it is, where, how it grows, and what the ranks earn.</summary>
public class BossData : MapData
{
    public readonly HeroData Boss;

    /// <summary>The damage that makes one floor.</summary>
    public readonly long Life;
    public readonly int LevelMin;
    public readonly int LevelMax;

    /// <summary>The floors from one level of the boss to the next.</summary>
    public readonly float UpgradeInterval;
    public readonly List<BossReward> RewardList = [];

    /// <summary>What everybody who has dealt damage gets besides the reward of the rank.</summary>
    public readonly ShareBossReward ShareReward;

    public BossData(SqliteDataReader reader)
    {
        Boss = Client.Hero[reader.GetValue<int>("ID")]!;
        SceneName = reader.GetValue<string>("SceneName");
        BgMusic = reader.GetValue<string>("BgMusic");
        Life = reader.GetValue<long>("Life");
        LevelMin = reader.GetValue<int>("LevelMin");
        LevelMax = reader.GetValue<int>("LevelMax");
        UpgradeInterval = reader.GetValue<float>("UpgradeInterval");
        ShareReward = new(reader);
        SetLevelData(reader.GetValue<string>("LevelData"));
    }

    public int GetLevelByDamage(long totalDamage) => LevelMin + (int)Math.Min(totalDamage / (Life * UpgradeInterval), LevelMax - LevelMin);

    public void AddReward(SqliteDataReader row) => RewardList.Add(new(row));
}
