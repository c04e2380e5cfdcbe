/*
 * Couples an item with an amount and, through the converter named in its attribute, has
 * System.Text.Json write it as a two-element array and read it back by way of the JsonNode
 * constructor.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server.Game;

/// <summary>An item and an amount, sent as [item, amount].</summary>
[JsonConverter(typeof(Converter))]
readonly record struct Pair(int Item, long Amount)
{
    /// <summary>
    /// Later elements are ignored, so a lottery entry [7, 20, 5] gives 20 of item 7.
    /// </summary>
    public Pair(JsonNode? pair) : this(pair.At(0).Int(), pair.At(1).Long()) { }

    /// <summary>Reads [[item, amount] …].</summary>
    public static List<Pair> List(JsonNode? pairs) => [.. (pairs as JsonArray ?? []).Select(pair => new Pair(pair))];

    sealed class Converter : JsonConverter<Pair>
    {
        public override Pair Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(JsonNode.Parse(ref reader));

        public override void Write(Utf8JsonWriter writer, Pair pair, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            writer.WriteNumberValue(pair.Item);
            writer.WriteNumberValue(pair.Amount);
            writer.WriteEndArray();
        }
    }
}
