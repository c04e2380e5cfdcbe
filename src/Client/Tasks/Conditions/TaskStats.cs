namespace GameClient;

/// <summary>Reads task counters from the server's state and reports their changes.</summary>
public static class TaskStats
{
    /// <summary>Copies the members of a JSON object; anything else has none.</summary>
    public static void Read(JToken? json, Dictionary<string, long> stats)
    {
        foreach (var stat in json?.GetObject() ?? [])
            stats[stat.Name!] = stat.AsLong();
    }

    /// <summary>Queues [.. counter, value], or updates the value in a request for the same counter that is still waiting.</summary>
    public static void Report(string module, string action, JArray counter, long value)
    {
        var last = counter.Count;
        if (Client.DataPack.FindPack(IsSameCounter) is { } waiting)
            waiting.P![last] = value;
        else
            Client.DataPack.Request(module, action, [.. counter, value], silent: true, mustArrive: true);

        bool IsSameCounter(PackItem pack) =>
            pack.M == module && pack.A == action && Enumerable.Range(0, last).All(i => pack.P![i].ToString() == counter[i].ToString());
    }
}
