using SkiaSharp;

namespace Engine;

/// <summary>The pixels of a drawn shape, rows from the bottom, white with the coverage in all four bytes; its place relative to the pen.</summary>
sealed record GlyphImage(int Left, int Bottom, int Width, int Height, Color32[] Pixels)
{
    public static readonly GlyphImage Empty = new(0, 0, 0, 0, []);

    /// <summary>With <paramref name="outline"/> the shape grows by that many pixels on all sides, with round corners.</summary>
    public static GlyphImage Draw(SKPath? path, float outline)
    {
        if (path == null || path.IsEmpty)
            return Empty;
        var bounds = path.TightBounds;
        bounds.Inflate(outline, outline);
        var box = SKRectI.Ceiling(bounds, outwards: true);
        if (box.Width <= 0 || box.Height <= 0 || box.Width > GlyphPage.Size - 2 || box.Height > GlyphPage.Size - 2)
            return Empty;

        using var bitmap = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (outline > 0)
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, outline * 2, SKStrokeJoin.Round);
        bitmap.Erase(SKColors.Transparent);
        canvas.Translate(-box.Left, -box.Top);
        canvas.DrawPath(path, paint);

        var coverage = bitmap.GetPixelSpan();
        var pixels = new Color32[box.Width * box.Height];
        for (var y = 0; y < box.Height; y++)
            for (var x = 0; x < box.Width; x++)
            {
                var alpha = coverage[(box.Height - 1 - y) * bitmap.RowBytes + x];
                pixels[y * box.Width + x] = new Color32(alpha, alpha, alpha, alpha);
            }
        return new GlyphImage(box.Left, -box.Bottom, box.Width, box.Height, pixels);
    }
}
