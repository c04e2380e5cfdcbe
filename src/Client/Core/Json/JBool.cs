/*
 * Wraps a fixed boolean that compares by value, so searching an array finds an equal one.
 */
namespace ZorvPlugin.Data.Json;

public sealed class JBool(bool value) : JValue(JType.Bool)
{
    public override object Value => value;
    public override bool AsBool() => value;

    public override void Write(JsonWriter writer) => writer.Write(value);
    /// <summary>
    /// Capitalised as .NET writes it, which bool.TryParse reads back.
    /// </summary>
    public override string ToString() => value ? "True" : "False";
    public override bool Equals(object? other) => other is JBool token && token.AsBool() == value;
    public override int GetHashCode() => value.GetHashCode();
}
