namespace Engine;

/// <summary>A texture filled with glyphs row by row, a pixel apart.</summary>
sealed class GlyphPage
{
    public const int Size = 1024;

    int x = 1, y = 1, rowHeight;

    public Texture Texture { get; } = new(Size, Size, []) { Name = "Glyphs" };

    /// <summary>The pixels that the image got, or nothing when the page is full.</summary>
    public Rect? Add(GlyphImage image)
    {
        if (x + image.Width >= Size)
            (x, y, rowHeight) = (1, y + rowHeight + 1, 0);
        if (y + image.Height >= Size)
            return null;
        var area = new Rect(x, y, image.Width, image.Height);
        Texture.Write(area, image.Pixels);
        x += image.Width + 1;
        rowHeight = Math.Max(rowHeight, image.Height);
        return area;
    }
}
