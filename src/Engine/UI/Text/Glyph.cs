namespace Engine;

/// <summary>One drawn character: its box relative to the pen on the baseline (y up), its advance and texture corners.</summary>
public readonly record struct Glyph(Rect Box, float Advance, int Page, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight, Vector2 LowerLeft)
{
    public Texture Texture => GlyphPages.TextureOf(Page);
}
