/*
 * Names the kinds of token a read can find, with two widths for whole numbers and two for
 * fractions.
 */
namespace ZorvPlugin.Data.Json;

/// <summary>What <see cref="JsonReader.Read"/> has found.</summary>
public enum JsonToken
{
    None,
    ObjectStart,
    PropertyName,
    ObjectEnd,
    ArrayStart,
    ArrayEnd,
    Int,
    Long,
    Float,
    Double,
    String,
    Boolean,
    Null,
}
