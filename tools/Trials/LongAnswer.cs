using System.Text.Json.Nodes;

namespace Trials;

static class LongAnswer
{
    /// <summary>In characters. An answer can have two such lists before it is too long to be read.</summary>
    const int Length = 14 << 20;

    /// <summary>Repeats the last entry of each list, under ids of their own.</summary>
    public static void Lengthen(JsonArray answer)
    {
        foreach (var part in answer)
            if (part is JsonObject map && map.LastOrDefault() is { Value: { } entry } last && int.TryParse(last.Key, out var id))
                for (var left = Length / entry.ToJsonString().Length; left > 0; left--)
                {
                    map[$"{++id}"] = entry.DeepClone();
                    if (map[$"{id}"] is JsonObject described && described.ContainsKey("ID"))
                        described["ID"] = id;
                }
            else if (part is JsonArray { Count: > 0 } rows && rows[^1] is { } row)
                for (var left = Length / row.ToJsonString().Length; left > 0; left--)
                    rows.Add(row.DeepClone());
    }
}
