using System.Globalization;

namespace Server.Game;

/// <summary>Short ways through JSON: what is missing or of another type reads as 0, false or the empty text.</summary>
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

    /// <summary>None when it is no array or shorter.</summary>
    public static JsonNode? At(this JsonNode? node, int index) => node is JsonArray array && index < array.Count ? array[index] : null;

    /// <summary>The object in this member, made when it is missing.</summary>
    public static JsonObject Object(this JsonObject parent, string name)
    {
        if (parent[name] is not JsonObject found)
            parent[name] = found = [];
        return found;
    }

    /// <summary>The array in this member, made when it is missing.</summary>
    public static JsonArray List(this JsonObject parent, string name)
    {
        if (parent[name] is not JsonArray found)
            parent[name] = found = [];
        return found;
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
