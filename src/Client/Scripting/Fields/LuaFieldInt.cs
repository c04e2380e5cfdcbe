/*
 * Keeps a script's number as an int; Convert.ToInt32 rounds a fraction, so 2.5 gives 2, and throws
 * on overflow.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldInt(LuaTable? ins, LuaTable field) : LuaFieldScalar<int>(ins, field)
{
    protected override int From(object? value) => Convert.ToInt32(value);
    protected override int Read(JToken json, int current) => json.OptInt(current);
}
