/*
 * Holds a colour as four floats that arithmetic never clamps, so values may pass 1 or drop below 0
 * on the way. Text goes through TryParse, which builds a Color32 from bytes and converts it; Parse
 * wraps it and throws instead of returning false.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha, 0 to 1; more than 1 draws as 1. Equality is approximate.</summary>
public struct Color(float r, float g, float b, float a = 1) : IEquatable<Color>
{
    public float R = r, G = g, B = b, A = a;

    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1), Yellow = new(1, .92f, .016f), Grey = new(.5f, .5f, .5f);

    /// <summary>"#RRGGBB", "#RRGGBBAA" or one of the web's colour names, in any letter case.</summary>
    public static bool TryParse(string text, out Color color)
    {
        // Callers that ignore a false result get white.
        color = White;
        if (text is ['#', .. var digits])
        {
            if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var hex))
                return false;
            // Six digits get an opaque alpha byte at the low end: FF8000 becomes FF8000FF, which
            // the shifts below split from red down to alpha.
            if (digits.Length == 6)
                hex = hex << 8 | 255;
            color = new Color32((byte)(hex >> 24), (byte)(hex >> 16), (byte)(hex >> 8), (byte)hex);
            return true;
        }
        // An unknown name gives a colour that is not known instead of an exception. Names of
        // system colours, such as "Control", are refused because they depend on the desktop's
        // theme.
        var named = System.Drawing.Color.FromName(text);
        if (!named.IsKnownColor || named.IsSystemColor)
            return false;
        color = new Color32(named.R, named.G, named.B, named.A);
        return true;
    }

    public static Color Parse(string text) => TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour");

    public readonly Color WithAlpha(float alpha) => new(R, G, B, alpha);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Alpha is scaled too; WithAlpha changes it alone.
    /// </summary>
    public static Color operator *(Color a, float f) => new(a.R * f, a.G * f, a.B * f, a.A * f);
    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);
    public static Color operator -(Color a, Color b) => new(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A);
    public static bool operator ==(Color a, Color b)
    {
        var d = a - b;
        // Compares the squared distance, so colours less than about 0.00001 apart are equal, far
        // finer than one byte step of 1/255.
        return d.R * d.R + d.G * d.G + d.B * d.B + d.A * d.A < 1e-10f;
    }
    public static bool operator !=(Color a, Color b) => !(a == b);

    public readonly bool Equals(Color other) => this == other;
    public override readonly bool Equals(object? other) => other is Color c && this == c;
    /// <summary>
    /// Nearly equal colours must share a hash, and any rounding would split some pairs. The
    /// constant keeps that rule, but a dictionary keyed by colour searches linearly.
    /// </summary>
    public override readonly int GetHashCode() => 0;
    public override readonly string ToString() => $"({R}, {G}, {B}, {A})";
}
