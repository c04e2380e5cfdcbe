/*
 * Keeps a script's number in double precision, with null read as 0 and the current value as the
 * fallback for JSON.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldDouble(LuaTable? ins, LuaTable field) : LuaFieldScalar<double>(ins, field)
{
    protected override double From(object? value) => Convert.ToDouble(value);
    protected override double Read(JToken json, double current) => json.OptDouble(current);
}
