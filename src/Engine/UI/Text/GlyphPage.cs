namespace Engine;

/// <summary>A texture filled with glyphs row by row, a pixel apart.</summary>
sealed class GlyphPage
{
    public const int Size = 512;

    static Color32[] pixels = new Color32[64 * 64];

    int x = 1, y = 1, rowHeight;

    public Texture Texture { get; } = new(Size, Size, []) { Name = "Glyphs" };

    /// <summary>Returns the area given to the image, or null if the page is full.</summary>
    public Rect? Add(GlyphImage image)
    {
        if (x + image.Width >= Size)
            (x, y, rowHeight) = (1, y + rowHeight + 1, 0);
        if (y + image.Height >= Size)
            return null;
        var area = new Rect(x, y, image.Width, image.Height);
        Texture.Write(area, White(image.Coverage));
        x += image.Width + 1;
        rowHeight = Math.Max(rowHeight, image.Height);
        return area;
    }

    /// <summary>White, premultiplied with the coverage.</summary>
    static ReadOnlySpan<Color32> White(byte[] coverage)
    {
        if (pixels.Length < coverage.Length)
            pixels = new Color32[coverage.Length];
        for (var i = 0; i < coverage.Length; i++)
            pixels[i] = new Color32(coverage[i], coverage[i], coverage[i], coverage[i]);
        return pixels.AsSpan(0, coverage.Length);
    }
}
