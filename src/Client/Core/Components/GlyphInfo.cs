namespace GameClient;

/// <summary>Where a character lies relative to its place on the line, and on the font's texture.</summary>
public struct GlyphInfo
{
    /// <summary>Lower left and upper right corner.</summary>
    public Vector2 v0, v1;

    /// <summary>Upper left, upper right, lower right, lower left.</summary>
    public Vector2 u0, u1, u2, u3;
    public float advance;

    /// <summary>The index of the glyph texture.</summary>
    public int page;
}
