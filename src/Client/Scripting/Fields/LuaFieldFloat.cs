/*
 * Keeps a script's number in single precision, so digits beyond a float's are lost; null reads as
 * 0.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldFloat(LuaTable? ins, LuaTable field) : LuaFieldScalar<float>(ins, field)
{
    protected override float From(object? value) => Convert.ToSingle(value);
    protected override float Read(JToken json, float current) => json.OptFloat(current);
}
