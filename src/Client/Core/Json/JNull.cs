namespace ZorvPlugin.Data.Json;

/// <summary>The word null in a JSON text.</summary>
public sealed class JNull() : JToken(JType.Null)
{
    public override void Write(JsonWriter writer) => writer.Write((string?)null);
    public override string ToString() => "null";
    public override bool Equals(object? other) => other is JNull;
    public override int GetHashCode() => 0;
}
