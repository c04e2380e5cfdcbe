/*
 * Lists the kinds of JSON values, ordered so that IsValid can compare with Null.
 */
namespace ZorvPlugin.Data.Json;

public enum JType
{
    None,
    Null,
    Bool,
    Number,
    String,
    Object,
    Array,
}
