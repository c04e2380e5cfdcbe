/*
 * Stores a rectangle as x, y, width and height, so the last two are sizes and not the far corner.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldRect(LuaTable? ins, LuaTable field) : LuaFieldNumbers<Rect>(ins, field)
{
    protected override Rect Made(float[] n) => new(n[0], n[1], n[2], n[3]);
    protected override float[] Parts(Rect value) => [value.X, value.Y, value.Width, value.Height];
}
