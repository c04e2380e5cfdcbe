using SkiaSharp;

namespace Engine;

/// <summary>A typeface by its name: "sans", "serif", or one of the system's.</summary>
public sealed class Font : Asset
{
    static readonly string[] sans = ["Noto Sans CJK SC", "Source Han Sans SC", "Noto Sans SC", "Microsoft YaHei", "PingFang SC", "Hiragino Sans GB", "WenQuanYi Micro Hei", "SimHei"];
    static readonly string[] serif = ["Noto Serif CJK SC", "Source Han Serif SC", "Noto Serif SC", "Songti SC", "STSong", "SimSun"];

    /// <summary>These make up nine tenths of the characters on screen, most frequent first.</summary>
    const string common =
        "0123456789,.:/%+-×，。！？：、（）Lv的不已取是成级数前次英雄中战可任获得包消开活出无领确奖加用等功购时充值完动升买品有天物背间试定日达能备" +
        "名解锁您空需下限为选失再经使满会新输个提先要择主关查力进置败小被误最启化分点客服斗换过费今击更登大仙你好没金币位续炼单送友技量发签高称速结" +
        "源通侠退常台继练强稍来始存去历将剩余申阵游资格容束第破神快户生攻环士往耗号本石总线件区妖喜府对阶权还自特武售黑礼十职录行验支伍镶嵌多接家护" +
        "改夺榜险账回卡精至伤即队少网络收造同材料玩长刷方层应人利魄示保建云找言列表除内性所意全修赠降增份抢昵子才月啦晓销度密水立境城邀看目订于这命" +
        "官役商补色卸每期类控丢拥合己端减响放洗铸报制防门票胜脉盘角道具孔联请务入到信重错一后装该了上息足否未当元励帮";

    static readonly Dictionary<string, Font?> known = new(StringComparer.OrdinalIgnoreCase);
    static float pixelsPerUnit = 1;

    readonly string family;
    readonly FontFace?[] faces = new FontFace?[4];
    readonly Dictionary<(int Size, FontStyle Style, float Scale, float Outline), GlyphSet> sets = [];

    Font(string name, string family) => (Name, this.family) = (name, family);

    public static Font Default => Find("sans")!;

    /// <summary>For a player who can't read any other text then.</summary>
    public const string ChineseMissing = "No font with Chinese characters is installed, so most texts stay empty. Please install \"Noto Sans CJK SC\" (on Debian and Ubuntu: sudo apt install fonts-noto-cjk).";

    public static bool HasChinese => Default.family != "";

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
        "sans" => new Font("sans", Array.Find(sans, IsInstalled) ?? AnyChinese()),
        "serif" => new Font("serif", Array.Find(serif, IsInstalled) ?? Default.family),
        _ => IsInstalled(name) ? new Font(name, name) : null,
    };

    static bool IsInstalled(string family)
    {
        using var found = SKFontManager.Default.MatchFamily(family);
        return found is not null;
    }

    static string AnyChinese()
    {
        using var any = SKFontManager.Default.MatchCharacter('中');
        if (any is null)
            Log.Error(ChineseMissing);
        return any?.FamilyName ?? "";
    }

    /// <summary>Window pixels per design unit. Glyphs are rasterised for the window's real size.</summary>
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

    /// <summary>Rasterises the most common characters and sizes in advance, to avoid slow frames.</summary>
    internal static void RequestCommon()
    {
        foreach (var size in (ReadOnlySpan<int>)[30, 26, 34, 22])
            Default.RequestInBackground(common, size, FontStyle.Bold);
        foreach (var size in (ReadOnlySpan<int>)[26, 30])
            Default.RequestInBackground(common, size);
    }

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

    /// <summary>Raised when the glyph textures were rebuilt, which invalidates earlier texture coordinates.</summary>
    public static event Action<Font>? Rebuilt;

    /// <summary>Forgets all drawn glyphs; visible texts are made anew in this frame.</summary>
    internal static void Rebuild()
    {
        GlyphPages.Clear();
        foreach (var font in known.Values)
            font?.sets.Clear();
        Text.RefreshAll();
        foreach (var font in known.Values.ToArray())
            if (font)
                GameLoop.Run(Rebuilt, font);
    }

    internal static void Reset()
    {
        Rebuilt = null;
        PixelsPerUnit = Window.IsOpen ? Window.Scale : 1;
    }

    internal FontFace Face(FontStyle style) => faces[(int)style] ??= new FontFace(family, style);

    /// <summary>Returns the glyphs, or their outlines, for a font size and a scale in pixels per unit.</summary>
    internal GlyphSet Glyphs(int size, FontStyle style, float scale, float outline = 0)
    {
        var key = (size, style, scale, outline);
        if (!sets.TryGetValue(key, out var set))
            sets[key] = set = new GlyphSet(Face(style), size * scale, outline * scale, GlyphPages.GroupOf(this, style, size));
        return set;
    }
}
