/*
 * Stores a colour as an array of red, green, blue and alpha, in that order.
 */
using GameClient.Scripting;

namespace GameClient;

public class LuaFieldColor(LuaTable? ins, LuaTable field) : LuaFieldNumbers<Color>(ins, field)
{
    protected override Color Made(float[] n) => new(n[0], n[1], n[2], n[3]);
    protected override float[] Parts(Color value) => [value.R, value.G, value.B, value.A];
    /// <summary>
    /// Longer arrays also pass; Made reads the first four numbers and ignores the rest.
    /// </summary>
    protected override bool Fits(int length) => length >= 4;
}
