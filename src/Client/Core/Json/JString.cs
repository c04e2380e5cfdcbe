/*
 * Holds a text and overrides the Opt accessors for flags and numbers, so that a quoted "12" can be
 * read as 12. The As and Get forms stay as inherited and throw or return null for the same text.
 * Numbers are parsed in the invariant culture, so the result does not depend on the system's
 * language.
 */
using System.Globalization;

namespace ZorvPlugin.Data.Json;

/// <summary>A JSON string. The Opt accessors also parse a boolean or a number from it.</summary>
public sealed class JString(string value) : JValue(JType.String)
{
    public override object Value => value;
    public override string AsString() => value;

    public override bool OptBool(bool def) => bool.TryParse(value, out var read) ? read : def;
    /// <summary>
    /// "12.5" and "3000000000" give the default, since nothing is rounded or cut. OptEnum relies on
    /// this method as well.
    /// </summary>
    public override int OptInt(int def) => int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var read) ? read : def;
    public override long OptLong(long def) => long.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var read) ? read : def;
    /// <summary>
    /// The finite check sends "NaN" and numbers too large for a float, such as "1e99", to the
    /// default.
    /// </summary>
    public override float OptFloat(float def) => float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var read) && float.IsFinite(read) ? read : def;
    public override double OptDouble(double def) => double.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var read) && double.IsFinite(read) ? read : def;

    public override void Write(JsonWriter writer) => writer.Write(value);
    public override string ToString() => value;
    public override bool Equals(object? other) => other is JString token && token.AsString() == value;
    public override int GetHashCode() => value.GetHashCode();
}
