/*
 * Stores a vector as [x, y, z]; an array of two or four numbers is not taken.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldVector3(LuaTable? ins, LuaTable field) : LuaFieldNumbers<Vector3>(ins, field)
{
    protected override Vector3 Made(float[] n) => new(n[0], n[1], n[2]);
    protected override float[] Parts(Vector3 value) => [value.X, value.Y, value.Z];
}
