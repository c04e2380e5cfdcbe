namespace Server.Game;

static class Ranks
{
    /// <summary>Gives sorted rows their "Ranking", counted from 1.</summary>
    public static List<T> Numbered<T>(this IEnumerable<T> sorted) where T : JsonNode
    {
        var rows = sorted.ToList();
        foreach (var (i, row) in rows.Index())
            row["Ranking"] = i + 1;
        return rows;
    }
}
