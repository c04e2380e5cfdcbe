namespace Engine;

/// <summary>A sprite as a sheet of pictures that follow each other row by row from the upper left.</summary>
readonly struct SheetView(Sprite? sprite, int columns, int rows, int frame)
{
    readonly Rect uv = sprite ? sprite.UV : new Rect(0, 0, 1, 1);

    /// <summary>The width of a frame divided by its height.</summary>
    public float Aspect { get; } = sprite ? sprite.Size.X / sprite.Size.Y * rows / columns : 1;

    /// <param name="part">The progress through all frames, from 0 to 1.</param>
    public Rect At(float part)
    {
        if (columns * rows <= 1)
            return uv;
        var number = frame >= 0 ? frame : Math.Min((int)(part * columns * rows), columns * rows - 1);
        var (width, height) = (uv.Width / columns, uv.Height / rows);
        return new(uv.X + number % columns * width, uv.Top - (number / columns + 1) * height, width, height);
    }
}
