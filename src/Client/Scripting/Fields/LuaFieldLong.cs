/*
 * Keeps a script's number as a long; a fraction is rounded and a value out of range throws.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldLong(LuaTable? ins, LuaTable field) : LuaFieldScalar<long>(ins, field)
{
    protected override long From(object? value) => Convert.ToInt64(value);
    protected override long Read(JToken json, long current) => json.OptLong(current);
}
