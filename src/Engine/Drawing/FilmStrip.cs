/*
 * Shrinks chosen frames to a third and joins them into one sheet: call Add for each frame wanted,
 * then Save, which needs at least one picture.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Small pictures of successive frames, saved as one file in rows from left to right.</summary>
public sealed class FilmStrip
{
    const int PerRow = 10;
    const float Scale = 1 / 3f;

    readonly List<SKBitmap> pictures = [];

    /// <summary>Adds the present frame.</summary>
    public void Add()
    {
        using var whole = Window.DrawPicture().Read();
        pictures.Add(whole.Resize(new SKSizeI((int)(whole.Width * Scale), (int)(whole.Height * Scale)), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
    }

    public void Save(string file)
    {
        // The first picture sets the cell size for the whole grid.
        var (width, height) = (pictures[0].Width, pictures[0].Height);
        // The row count rounds up: 23 pictures give (23 + 9) / 10 = 3 rows. Fewer than ten
        // pictures make a narrower strip.
        using var strip = new SKBitmap(new SKImageInfo(width * Math.Min(pictures.Count, PerRow), height * ((pictures.Count + PerRow - 1) / PerRow), SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(strip);
        for (var i = 0; i < pictures.Count; i++)
            canvas.DrawBitmap(pictures[i], i % PerRow * width, i / PerRow * height, SKSamplingOptions.Default);
        RenderTexture.Save(strip, file);
    }
}
