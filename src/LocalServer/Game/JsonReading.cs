using System.Globalization;

namespace Server.Game;

/// <summary>Lenient JSON accessors: a missing or mistyped value reads as 0, false or an empty string.</summary>
static class JsonReading
{
    public static long Long(this JsonNode? node) => node is JsonValue value
        ? value.TryGetValue(out long whole) ? whole
            : value.TryGetValue(out int small) ? small
            : value.TryGetValue(out double number) ? (long)number : 0
        : 0;

    public static int Int(this JsonNode? node) => (int)node.Long();

    public static double Number(this JsonNode? node) => node is JsonValue value && value.TryGetValue(out double number) ? number : node.Long();

    public static bool Is(this JsonNode? node) => node is JsonValue value && value.TryGetValue(out bool flag) && flag;

    public static string Text(this JsonNode? node) => node is JsonValue value && value.TryGetValue(out string? text) ? text : "";

    /// <summary>Returns null if the node is not an array or is too short.</summary>
    public static JsonNode? At(this JsonNode? node, int index) => node is JsonArray array && index < array.Count ? array[index] : null;

    /// <summary>Returns the object in this member, creating it if it is missing.</summary>
    public static JsonObject Object(this JsonObject parent, string name)
    {
        if (parent[name] is not JsonObject found)
            parent[name] = found = [];
        return found;
    }

    /// <summary>Returns the array in this member, creating it if it is missing.</summary>
    public static JsonArray List(this JsonObject parent, string name)
    {
        if (parent[name] is not JsonArray found)
            parent[name] = found = [];
        return found;
    }

    /// <summary>
    /// Returns what this member holds for a period, which is nothing at first but the period's mark. That of the period before is kept as
    /// well, because the machine's clock may go back.
    /// </summary>
    public static JsonObject Period(this JsonObject parent, string name, string mark, JsonNode period)
    {
        if (!JsonNode.DeepEquals(parent[name]?[mark], period))
        {
            var before = $"{name}_Before";
            parent.Remove(name, out var last);
            parent.Remove(before, out var kept);
            parent[name] = JsonNode.DeepEquals(kept?[mark], period) ? kept : new JsonObject { [mark] = period };
            if (last is not null)
                parent[before] = last;
        }
        return parent.Object(name);
    }

    /// <summary>Adds to a number and returns the sum.</summary>
    public static long Count(this JsonObject parent, string name, long more = 1)
    {
        var sum = parent[name].Long() + more;
        parent[name] = sum;
        return sum;
    }

    public static string Key(this long number) => number.ToString(CultureInfo.InvariantCulture);
    public static string Key(this int number) => number.ToString(CultureInfo.InvariantCulture);
}
