namespace GameClient;

/// <summary>What a band of glory places earns at the end of a season.</summary>
public class GloryReward : RankingReward
{
    public GloryReward(SqliteDataReader reader) : base(reader) => ReadItems(reader, 6);
}
