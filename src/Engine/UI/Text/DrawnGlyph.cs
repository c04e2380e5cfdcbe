namespace Engine;

/// <summary>Where a glyph lies on its page, and its box in pixels relative to the pen on the baseline.</summary>
readonly record struct DrawnGlyph(int Page, Rect UV, int Left, int Bottom, int Width, int Height);
