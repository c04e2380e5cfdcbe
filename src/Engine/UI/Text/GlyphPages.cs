namespace Engine;

/// <summary>
/// The glyph textures. Similar sizes of a font share their pages, also with their outlines, so that a text draws from few textures.
/// All large sizes count as similar, because they use few characters.
/// </summary>
static class GlyphPages
{
    const int LargeSize = 40, SizesOfGroup = 8, MostPages = 64;

    static readonly List<GlyphPage> pages = [];
    static readonly Dictionary<(Font, FontStyle, int), int> groups = [];
    static readonly List<int> pageOfGroup = [];
    static bool rebuildAsked;

    /// <summary>Increases whenever all glyphs are rebuilt.</summary>
    public static int Version { get; private set; }

    public static Texture TextureOf(int page) => pages[page].Texture;

    public static int GroupOf(Font font, FontStyle style, int size)
    {
        var key = (font, style, Math.Min(size, LargeSize) / SizesOfGroup);
        if (!groups.TryGetValue(key, out var group))
        {
            groups[key] = group = pageOfGroup.Count;
            pageOfGroup.Add(-1);
        }
        return group;
    }

    public static DrawnGlyph Add(GlyphImage image, int group)
    {
        if (pageOfGroup[group] < 0)
            AddPage(group);
        if (image.Width == 0)
            return new DrawnGlyph(pageOfGroup[group], default, 0, 0, 0, 0);
        if (pages[pageOfGroup[group]].Add(image) is not { } area)
        {
            AddPage(group);
            area = pages[pageOfGroup[group]].Add(image)!.Value;
        }
        const float unit = 1f / GlyphPage.Size;
        var uv = new Rect(area.X * unit, area.Y * unit, area.Width * unit, area.Height * unit);
        return new DrawnGlyph(pageOfGroup[group], uv, image.Left, image.Bottom, image.Width, image.Height);
    }

    static void AddPage(int group)
    {
        pageOfGroup[group] = pages.Count;
        pages.Add(new GlyphPage());
        if (pages.Count <= MostPages || rebuildAsked)
            return;
        rebuildAsked = true;
        GameLoop.Post(Font.Rebuild);
    }

    public static void Clear()
    {
        foreach (var page in pages)
            page.Texture.Release();
        pages.Clear();
        groups.Clear();
        pageOfGroup.Clear();
        rebuildAsked = false;
        Version++;
    }
}
