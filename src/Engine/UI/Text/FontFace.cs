using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>A font in one style. Missing characters fall back to other system fonts. The class is thread-safe.</summary>
sealed class FontFace
{
    /// <summary>A character's glyph and its advance in ems.</summary>
    public readonly record struct Shape(SKTypeface Typeface, ushort Number, float Advance)
    {
        public bool Exists => Number != 0;
    }

    const int MeasuredSize = 100;
    static readonly string[] languages = ["zh-Hans"];

    readonly FontStyle style;
    readonly SKFontStyle wanted;
    readonly SKTypeface typeface;
    readonly SKFont measured;
    readonly ConcurrentDictionary<int, Shape> shapes = [];
    readonly Func<int, Shape> look;

    public FontFace(string family, FontStyle style)
    {
        this.style = style;
        wanted = style.HasFlag(FontStyle.Bold) ? SKFontStyle.Bold : SKFontStyle.Normal;
        typeface = SKFontManager.Default.MatchFamily(family, wanted) ?? SKTypeface.Default;
        measured = NewFont(typeface, MeasuredSize);
        look = Look;
    }

    public Shape Find(int character) => shapes.GetOrAdd(character, look);

    Shape Look(int character)
    {
        if (measured.GetGlyph(character) is not 0 and var number)
            return Measure(typeface, measured, number);
        if (SKFontManager.Default.MatchCharacter(null, wanted, languages, character) is not { } other)
            return Measure(typeface, measured, 0);
        using var font = NewFont(other, MeasuredSize);
        return Measure(other, font, font.GetGlyph(character));
    }

    static Shape Measure(SKTypeface typeface, SKFont font, ushort number)
    {
        Span<float> width = stackalloc float[1];
        font.GetGlyphWidths([number], width, []);
        return new Shape(typeface, number, MathF.Round(width[0] * 10) / (10 * MeasuredSize));
    }

    /// <summary>Draws a shape, or the shape with a line round it.</summary>
    public GlyphImage Draw(in Shape shape, float size, float outline)
    {
        using var font = NewFont(shape.Typeface, size);
        using var path = font.GetGlyphPath(shape.Number);
        return GlyphImage.Draw(path, outline);
    }

    /// <summary>Where the system has no bold or slanted file, the regular one is thickened or slanted.</summary>
    SKFont NewFont(SKTypeface typeface, float size) => new(typeface, size)
    {
        Hinting = SKFontHinting.None,
        LinearMetrics = true,
        Subpixel = true,
        Embolden = style.HasFlag(FontStyle.Bold) && typeface.FontStyle.Weight < (int)SKFontStyleWeight.SemiBold,
        SkewX = style.HasFlag(FontStyle.Italic) ? -.2f : 0,
    };
}
