using System.Runtime.InteropServices;
using System.Text;

namespace GameUI;

/// <summary>
/// Colours and underlines parts of the text on its object. The codes: [FF0000] or [FF000080] begins a colour, [-] ends it,
/// [u] … [/u] underlines.
/// </summary>
public class TextEx : MeshEffect
{
    /// <summary>The number of vertices per character.</summary>
    const int Quad = 6;

    static readonly List<Color> colors = [];

    /// <summary>The text with its codes, as a template gives it.</summary>
    public string Text = "";

    /// <summary>Where the lines lie, in font sizes above their usual place.</summary>
    public float uOffsetY;

    /// <summary>How far the lines reach beyond each character, in font sizes.</summary>
    public float uScaleFactor;

    /// <summary>The colours of codes are darkened or lightened until they can be read, like those of tags.</summary>
    public bool AdaptsColors;

    string content = "";
    GlyphInfo? uGlyph;
    float nowLineHeight;
    Text? text;

    public Text mText => text ? text : text = Object.Get<Text>()!;
    public Font mFont => mText.Font is var font && font ? font : Font.Default;
    public int mFontSize => mText.Size;
    public FontStyle mFontStyle => mText.Style;

    /// <summary>The shown text with its codes.</summary>
    public string mContent
    {
        get => content;
        set
        {
            if (value == null || value == content)
                return;
            content = Text = value;
            mText.Value = ParseChar(value);
            mText.MarkChanged();
        }
    }

    protected override void OnCreated() => mContent = Text;

    /// <summary>Removes all bracket groups, and everything after an unclosed bracket.</summary>
    public static string ParseChar(string s)
    {
        var shown = new StringBuilder(s.Length);
        bool inside = false, output = true;
        for (var i = 0; i < s.Length; i++)
        {
            if (s[i] == '[')
                (inside, output) = (true, false);
            else if (s[i] == ']' && inside)
                (inside, output) = (false, i + 1 < s.Length && s[i + 1] is not (']' or '['));
            else if (output)
                shown.Append(s[i]);
        }
        return shown.ToString();
    }

    /// <summary>Applies the code at the index and moves the index past it. Returns false when no code starts there.</summary>
    public static bool ParseSymbol(string text, ref int index, ref bool underline, List<Color> colors)
    {
        var end = text.AsSpan(index).IndexOf(']');
        if (end < 0 || text.AsSpan(index, end) is not ("[-" or "[u" or "[/u" or ['[', _, _, _, _, _, _] or ['[', _, _, _, _, _, _, _, _]))
            return false;
        var (sub, other) = (0, false);
        return UIData.ParseSymbol(text, ref index, colors, false, ref sub, ref other, ref other, ref underline, ref other, ref other);
    }

    public GlyphInfo? GetGlyph(int ch) => mFont.TryGetGlyph(ch, mFontSize, mFontStyle, out var glyph)
        ? new()
        {
            v0 = new(glyph.Box.X, glyph.Box.Y), v1 = new(glyph.Box.Right, glyph.Box.Top), advance = glyph.Advance, page = glyph.Page,
            u0 = glyph.UpperLeft, u1 = glyph.UpperRight, u2 = glyph.LowerRight, u3 = glyph.LowerLeft,
        }
        : null;

    public override void Change(WidgetMesh mesh)
    {
        if (mesh.Vertices.Count == 0)
            return;
        nowLineHeight = float.MaxValue;
        uGlyph = GetGlyph('_');
        RebuildVert(mesh.Vertices);
    }

    void RebuildVert(List<Vertex> vertices)
    {
        colors.Clear();
        colors.Add(mText.Color);
        var label = mText.SettingsFor(default);
        var underline = false;
        for (int c = 0, i = 0; i < content.Length;)
        {
            if (ParseSymbol(content, ref i, ref underline, colors))
                continue;
            Color32 color = AdaptsColors && colors.Count > 1 ? Legibility.Adapt(colors[^1], label) : colors[^1];
            SetFontColor(vertices, c, color);
            if (underline && AddUnderlineVert(vertices, c, color))
                c++;
            c++;
            i++;
        }
    }

    static void SetFontColor(List<Vertex> vertices, int c, Color32 color)
    {
        if (!Has(vertices, c))
            return;
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices).Slice(c * Quad, Quad))
            vertex.Color = color;
    }

    /// <summary>Stretches the font's own underscore below a character.</summary>
    bool AddUnderlineVert(List<Vertex> vertices, int c, Color32 color)
    {
        if (uGlyph is not { } line || !Has(vertices, c))
            return false;
        var (minX, maxX, y) = GetCharVertInfo(vertices, c);
        var a = Corner(minX, line.v1.Y, line.u0);
        var b = Corner(maxX, line.v1.Y, line.u1);
        var d = Corner(minX, line.v0.Y, line.u3);
        var e = Corner(maxX, line.v0.Y, line.u2);
        vertices.InsertRange(c * Quad, (ReadOnlySpan<Vertex>)[a, b, e, e, d, a]);
        return true;

        Vertex Corner(float x, float up, Vector2 uv) => new() { Position = new(x, y + up, 0), UV = uv, Color = color, Page = line.page };
    }

    /// <summary>All underlines of a row use the height of the first one.</summary>
    (float MinX, float MaxX, float Y) GetCharVertInfo(List<Vertex> vertices, int c)
    {
        var (size, beyond) = (mFontSize, uScaleFactor * mFontSize);
        var y = vertices[c * Quad + 4].Position.Y;
        if (Math.Abs(nowLineHeight - y) > size)
            nowLineHeight = y;
        return (vertices[c * Quad].Position.X - beyond, vertices[c * Quad + 1].Position.X + beyond, nowLineHeight + size * uOffsetY);
    }

    static bool Has(List<Vertex> vertices, int c)
    {
        if (c * Quad < vertices.Count)
            return true;
        Log.Info("vert count error");
        return false;
    }
}
