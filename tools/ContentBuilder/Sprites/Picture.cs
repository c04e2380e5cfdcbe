using SkiaSharp;

namespace ContentBuilder.Sprites;

/// <summary>Slice margins: what keeps its size at each side when a sprite is stretched.</summary>
readonly record struct Margins(float Left, float Top, float Right, float Bottom);

/// <summary>Something that can be drawn at any scale; sizes are in design pixels, with the origin in the upper left corner.</summary>
sealed record Picture(float Width, float Height, Action<SKCanvas> Draw)
{
    /// <summary>Pictures with the same key look the same and share their place on a page.</summary>
    public string Key { get; init; } = "";

    public Margins Slices { get; init; }

    /// <summary>Soft pictures look the same in fewer pixels: they are drawn at scale 1 only.</summary>
    public bool Coarse { get; init; }

    /// <summary>Scales the picture and its margins to a height.</summary>
    public Picture Resized(float height)
    {
        var factor = height / Height;
        return new(Width * factor, height, canvas =>
        {
            canvas.Scale(factor);
            Draw(canvas);
        })
        {
            Slices = new(Slices.Left * factor, Slices.Top * factor, Slices.Right * factor, Slices.Bottom * factor),
        };
    }

    /// <summary>Changes the width by stretching the part between the side margins.</summary>
    public Picture Stretched(float width)
    {
        var (left, right) = (Slices.Left, Slices.Right);
        var (middle, stretched) = (Width - left - right, width - left - right);
        return this with
        {
            Width = width,
            Draw = canvas =>
            {
                Part(canvas, 0, 0, left, 1);
                Part(canvas, left, left, stretched, stretched / middle);
                Part(canvas, left + stretched, Width - right, right, 1);
            },
        };

        void Part(SKCanvas canvas, float x, float from, float partWidth, float scale)
        {
            canvas.Save();
            canvas.Translate(x, 0);
            canvas.ClipRect(new(0, 0, partWidth, Height));
            canvas.Scale(scale, 1);
            canvas.Translate(-from, 0);
            Draw(canvas);
            canvas.Restore();
        }
    }

    public SKBitmap Rasterise(float scale)
    {
        if (Coarse)
            scale = 1;
        var bitmap = new SKBitmap(new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(Width * scale - .01f)), Math.Max(1, (int)MathF.Ceiling(Height * scale - .01f)),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(bitmap.Width / Width, bitmap.Height / Height);
        Draw(canvas);
        return bitmap;
    }
}
