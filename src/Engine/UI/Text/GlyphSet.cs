using System.Collections.Concurrent;

namespace Engine;

/// <summary>The glyphs of a font at one size in pixels, each drawn into a page when first asked for.</summary>
sealed class GlyphSet(FontFace face, float size, float outline, int group)
{
    readonly Dictionary<int, DrawnGlyph> glyphs = [];
    readonly ConcurrentDictionary<int, GlyphImage> drawnAhead = [];

    public DrawnGlyph Find(int character)
    {
        if (!glyphs.TryGetValue(character, out var glyph))
        {
            if (!drawnAhead.TryRemove(character, out var image))
                image = face.Draw(face.Find(character), size, outline);
            glyphs[character] = glyph = GlyphPages.Add(image, group);
        }
        return glyph;
    }

    /// <summary>Draws on another thread; the images are put on their pages when they are first asked for.</summary>
    public void DrawAhead(string characters) => Task.Run(() =>
    {
        foreach (var character in characters.EnumerateRunes())
            drawnAhead[character.Value] = face.Draw(face.Find(character.Value), size, outline);
    });
}
