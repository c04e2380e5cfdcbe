/*
 * Keeps a script's text; a null value is read as an empty string, so Value is not null.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldString(LuaTable? ins, LuaTable field) : LuaFieldScalar<string>(ins, field)
{
    protected override string From(object? value) => Convert.ToString(value) ?? "";
    protected override string Read(JToken json, string current) => json.OptString(current);
}
