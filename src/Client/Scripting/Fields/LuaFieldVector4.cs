/*
 * Stores a vector as [x, y, z, w], the order that Made and Parts must share.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldVector4(LuaTable? ins, LuaTable field) : LuaFieldNumbers<Vector4>(ins, field)
{
    protected override Vector4 Made(float[] n) => new(n[0], n[1], n[2], n[3]);
    protected override float[] Parts(Vector4 value) => [value.X, value.Y, value.Z, value.W];
}
