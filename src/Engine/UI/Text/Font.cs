using SkiaSharp;

namespace Engine;

/// <summary>A typeface by its name: "sans", "serif", or one of the system's.</summary>
public sealed class Font : Asset
{
    static readonly string[] sans = ["Noto Sans CJK SC", "Source Han Sans SC", "Noto Sans SC", "Microsoft YaHei", "PingFang SC", "Hiragino Sans GB", "WenQuanYi Micro Hei", "SimHei"];
    static readonly string[] serif = ["Noto Serif CJK SC", "Source Han Serif SC", "Noto Serif SC", "Songti SC", "STSong", "SimSun", .. sans];
    static readonly Dictionary<string, Font?> known = new(StringComparer.OrdinalIgnoreCase);
    static float pixelsPerUnit = 1;

    readonly string family;
    readonly FontFace?[] faces = new FontFace?[4];
    readonly Dictionary<(int Size, FontStyle Style, float Scale, float Outline), GlyphSet> sets = [];

    Font(string name, string family) => (Name, this.family) = (name, family);

    public static Font Default => Find("sans")!;

    /// <summary>The folder of a resource path does not matter: "Fonts/serif" is "serif".</summary>
    public static Font? Find(string name)
    {
        if (name.Contains('/'))
            name = name[(name.LastIndexOf('/') + 1)..];
        if (!known.TryGetValue(name, out var font))
            known[name] = font = Open(name);
        return font;
    }

    static Font? Open(string name) => name.ToLowerInvariant() switch
    {
        "sans" => new Font("sans", FirstInstalled(sans)),
        "serif" => new Font("serif", FirstInstalled(serif)),
        _ => IsInstalled(name) ? new Font(name, name) : null,
    };

    static bool IsInstalled(string family)
    {
        using var found = SKFontManager.Default.MatchFamily(family);
        return found != null;
    }

    static string FirstInstalled(string[] families)
    {
        if (Array.Find(families, IsInstalled) is { } family)
            return family;
        using var any = SKFontManager.Default.MatchCharacter('中');
        if (any == null)
            Log.Error("No font with Chinese characters is installed, so most texts stay empty. Please install \"Noto Sans CJK SC\" (on Debian and Ubuntu: sudo apt install fonts-noto-cjk).");
        return any?.FamilyName ?? "";
    }

    /// <summary>Pixels of the window a design unit: glyphs are drawn for the window's real size.</summary>
    public static float PixelsPerUnit
    {
        get => pixelsPerUnit;
        set
        {
            if (value <= 0 || value == pixelsPerUnit)
                return;
            pixelsPerUnit = value;
            Rebuild();
        }
    }

    /// <summary>Draws characters ahead of their use.</summary>
    public void Request(string characters, int size, FontStyle style = FontStyle.Normal)
    {
        var set = Glyphs(size, style, pixelsPerUnit);
        foreach (var character in characters.EnumerateRunes())
            set.Find(character.Value);
    }

    /// <summary>Draws characters ahead of their use, on another thread.</summary>
    public void RequestInBackground(string characters, int size, FontStyle style = FontStyle.Normal) =>
        Glyphs(size, style, pixelsPerUnit).DrawAhead(characters);

    public bool TryGetGlyph(int character, int size, FontStyle style, out Glyph glyph)
    {
        var scale = pixelsPerUnit;
        var drawn = Glyphs(size, style, scale).Find(character);
        glyph = new Glyph(
            new Rect(drawn.Left / scale, drawn.Bottom / scale, drawn.Width / scale, drawn.Height / scale),
            Face(style).Find(character).Advance * size, drawn.Page,
            new Vector2(drawn.UV.X, drawn.UV.Top), new Vector2(drawn.UV.Right, drawn.UV.Top),
            new Vector2(drawn.UV.Right, drawn.UV.Y), new Vector2(drawn.UV.X, drawn.UV.Y));
        return Face(style).Find(character).Exists;
    }

    /// <summary>Glyph textures were made anew: corners asked for earlier no longer hold.</summary>
    public static event Action<Font>? Rebuilt;

    /// <summary>Forgets all drawn glyphs; visible texts are made anew in this frame.</summary>
    internal static void Rebuild()
    {
        GlyphPages.Clear();
        foreach (var font in known.Values)
            font?.sets.Clear();
        Text.RefreshAll();
        foreach (var font in known.Values.ToArray())
            if (font != null)
                Rebuilt?.Invoke(font);
    }

    internal static void Reset()
    {
        Rebuilt = null;
        PixelsPerUnit = Window.IsOpen ? Window.Scale : 1;
    }

    internal FontFace Face(FontStyle style) => faces[(int)style] ??= new FontFace(family, style);

    /// <summary>The glyphs of a size, or the lines round them, for a number of pixels a unit.</summary>
    internal GlyphSet Glyphs(int size, FontStyle style, float scale, float outline = 0)
    {
        var key = (size, style, scale, outline);
        if (!sets.TryGetValue(key, out var set))
            sets[key] = set = new GlyphSet(Face(style), size * scale, outline * scale, GlyphPages.GroupOf(this, style, size));
        return set;
    }
}
