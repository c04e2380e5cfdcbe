/*
 * Keeps a script's boolean, turning null into false and falling back to the current value when the
 * JSON gives none.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldBool(LuaTable? ins, LuaTable field) : LuaFieldScalar<bool>(ins, field)
{
    protected override bool From(object? value) => Convert.ToBoolean(value);
    protected override bool Read(JToken json, bool current) => json.OptBool(current);
}
