/*
 * Stores a vector as [x, y]; Made and Parts must keep the same order.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldVector2(LuaTable? ins, LuaTable field) : LuaFieldNumbers<Vector2>(ins, field)
{
    protected override Vector2 Made(float[] n) => new(n[0], n[1]);
    protected override float[] Parts(Vector2 value) => [value.X, value.Y];
}
