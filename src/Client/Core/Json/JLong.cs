/*
 * Wraps a whole number of 64 bits, which equals only another JLong.
 */
using System.Globalization;

namespace ZorvPlugin.Data.Json;

public sealed class JLong(long value) : JValue(JType.Number)
{
    public override object Value => value;
    /// <summary>
    /// Keeps the low 32 bits without an overflow error, so 4294967297 gives 1. GetInt and OptInt
    /// pass through here too.
    /// </summary>
    public override int AsInt() => unchecked((int)value);
    public override long AsLong() => value;
    /// <summary>
    /// A float holds 24 significant bits, so 16777217 becomes 16777216.
    /// </summary>
    public override float AsFloat() => value;
    public override double AsDouble() => value;

    public override void Write(JsonWriter writer) => writer.Write(value);
    public override string ToString() => value.ToString(CultureInfo.InvariantCulture);
    public override bool Equals(object? other) => other is JLong token && token.AsLong() == value;
    public override int GetHashCode() => value.GetHashCode();
}
