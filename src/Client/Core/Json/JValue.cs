/*
 * Bases the untyped accessor and the text form on what each subclass supplies.
 */
using System.Diagnostics.CodeAnalysis;

namespace ZorvPlugin.Data.Json;

/// <summary>A boolean, number or string.</summary>
public abstract class JValue(JType type) : JToken(type)
{
    public abstract object Value { get; }

    public override object AsValue() => Value;

    /// <summary>
    /// Every single value has a text, so the default is never returned.
    /// </summary>
    [return: NotNullIfNotNull(nameof(def))]
    public override string? OptString(string? def) => ToString();
}
