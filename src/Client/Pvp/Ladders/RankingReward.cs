namespace GameClient;

/// <summary>What a band of places on a ladder earns. The bands of a table rise, and each begins after the one before it.</summary>
public abstract class RankingReward(SqliteDataReader reader)
{
    /// <summary>The last place of the band.</summary>
    public readonly int Ranking = reader.GetValue<int>("Ranking");
    public readonly List<RewardItemInfo> Items = [];

    /// <summary>Returns the band of a place, or null when it lies beyond the last band.</summary>
    public static T? BandOf<T>(List<T> bands, int ranking) where T : RankingReward => bands.Find(band => band.Ranking >= ranking);

    /// <summary>Returns the band just above a place, or null for the first band.</summary>
    public static T? BandAbove<T>(List<T> bands, int ranking) where T : RankingReward =>
        bands.TakeWhile(band => band.Ranking < ranking).LastOrDefault();

    protected void ReadItems(SqliteDataReader row, int count)
    {
        for (var n = 1; n <= count; n++)
            if (row.GetNullable<int>($"Item{n}_ID") is { } item)
                Items.Add(new(item, row.GetValue<int>($"Item{n}_Amount")));
    }
}
