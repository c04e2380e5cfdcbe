namespace Server.Game;

static class Lottery
{
    /// <summary>Picks an entry; its chance is its share of all weights.</summary>
    public static T Pick<T>(this Random chance, IReadOnlyCollection<T> entries, Func<T, long> weight)
    {
        var roll = chance.NextInt64(entries.Sum(weight));
        return entries.First(entry => (roll -= weight(entry)) < 0);
    }

    /// <summary>Picks the index of a weight in the same way.</summary>
    public static int PickIndex(this Random chance, IReadOnlyCollection<int> weights)
    {
        var roll = chance.Next(weights.Sum());
        return weights.TakeWhile(weight => (roll -= weight) >= 0).Count();
    }

    /// <summary>Draws from a list of [item, amount, weight].</summary>
    public static Pair Prize(this Random chance, JsonNode? pool) => new(chance.Pick([.. pool!.AsArray()], entry => entry.At(2).Long()));
}
