using SkiaSharp;

namespace Engine;

/// <summary>How much of each pixel a shape covers, rows from the bottom, and its place relative to the pen.</summary>
sealed record GlyphImage(int Left, int Bottom, int Width, int Height, byte[] Coverage)
{
    public static readonly GlyphImage Empty = new(0, 0, 0, 0, []);

    /// <summary>With <paramref name="outline"/> the shape grows by that many pixels on all sides, with round corners.</summary>
    public static GlyphImage Draw(SKPath? path, float outline)
    {
        if (path is null || path.IsEmpty)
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

        var drawn = bitmap.GetPixelSpan();
        var coverage = new byte[box.Width * box.Height];
        for (var y = 0; y < box.Height; y++)
            drawn.Slice((box.Height - 1 - y) * bitmap.RowBytes, box.Width).CopyTo(coverage.AsSpan(y * box.Width));
        return new GlyphImage(box.Left, -box.Bottom, box.Width, box.Height, coverage);
    }
}
