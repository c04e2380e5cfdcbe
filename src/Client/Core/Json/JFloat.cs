/*
 * Wraps a single-precision number, which equals only another JFloat, not a JLong of the same size.
 */
using System.Globalization;

namespace ZorvPlugin.Data.Json;

public sealed class JFloat(float value) : JValue(JType.Number)
{
    public override object Value => value;
    /// <summary>
    /// The cast drops the fraction: 2.9 gives 2 and -2.9 gives -2.
    /// </summary>
    public override int AsInt() => (int)value;
    public override long AsLong() => (long)value;
    public override float AsFloat() => value;
    public override double AsDouble() => value;

    public override void Write(JsonWriter writer) => writer.Write(value);
    /// <summary>
    /// Keeps at most seven significant digits, with a point in every culture.
    /// </summary>
    public override string ToString() => value.ToString("G7", CultureInfo.InvariantCulture);
    public override bool Equals(object? other) => other is JFloat token && token.AsFloat() == value;
    public override int GetHashCode() => value.GetHashCode();
}
