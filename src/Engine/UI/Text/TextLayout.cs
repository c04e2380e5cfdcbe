/*
 * Turns a string into quads by way of three shared buffers: a cell for each UTF-16 char, the
 * styles and the lines. Read classifies the chars and finds their advances, BreakLines groups them
 * into lines and sets Size, and Shrink repeats both at smaller sizes until Fits agrees. Place then
 * cuts off the rest if asked, and Write emits the vertices. Measure ends after Shrink,
 * CountVisible after Read. Calls overwrite the buffers, so use the results before the next call on
 * the same instance.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Lays out the characters of a text for <see cref="Text"/> and for widgets with inline pictures. Positions and sizes are in texture
/// pixels; divide them by the settings' pixels per unit.
/// </summary>
public sealed class TextLayout
{
    enum Kind : byte
    {
        /// <summary>
        /// Must stay the first member: EndWithDots creates its cell without naming a kind and so
        /// gets this one.
        /// </summary>
        Glyph,
        Space,
        LineEnd,
        Quad,

        /// <summary>Parts of tags, control characters, what was cut off.</summary>
        Nothing,
    }

    /// <summary>
    /// Advance is in design units, not pixels. Style is an index into the list of styles.
    /// </summary>
    struct Cell
    {
        public int Character;
        public float Advance;
        public int Style;
        public Kind Kind;
    }

    readonly record struct CellStyle(int Size, Color32 Color);

    /// <summary>
    /// Start is the first cell and End the one after the last. Lines follow each other without
    /// gaps, which Write relies on. Size is the largest font size in the line.
    /// </summary>
    record struct Line(int Start, int End, float Width, float Height, int Size);

    /// <summary>How far the baseline lies below the middle of a line, in ems.</summary>
    const float BaselineDrop = .36f;
    /// <summary>
    /// Slack in design units, so that rounding does not make a text wrap or overflow in an area of
    /// exactly its measured width.
    /// </summary>
    const float Tolerance = .01f;
    const int ShrinkStep = 2, TabSizes = 4;

    readonly List<CellStyle> styles = [];
    readonly List<Color32> colors = [];
    readonly List<int> sizes = [];
    readonly List<Line> lines = [];
    /// <summary>
    /// Only grows; entries from count onwards are left over from longer texts.
    /// </summary>
    Cell[] cells = new Cell[32];
    int count;

    /// <summary>Four vertices a character, clockwise from the upper left, and one closing quad.</summary>
    public List<Vertex> Vertices { get; } = [];

    /// <summary>The outline quads in the same order, if the settings ask for them.</summary>
    internal List<Vertex> Outlines { get; } = [];
    public Vector2 Size { get; private set; }
    public int Lines => lines.Count;

    /// <summary>Fills <see cref="Vertices"/>. False when not all of the text fits into the area.</summary>
    public bool Place(string text, in TextSettings settings)
    {
        var fits = Shrink(text, settings);
        if (!fits && settings.CutsOff)
            CutOff(settings);
        // Has to follow CutOff, which changes the lines, the cells and the Size that the vertical
        // alignment uses.
        Write(settings);
        return fits;
    }

    /// <summary>The font size of the smallest character that was placed, or 0 without any.</summary>
    internal int SmallestGlyph
    {
        get
        {
            // Cells that were cut off have become Nothing and no longer count, but the dots do.
            var smallest = int.MaxValue;
            for (var i = 0; i < count; i++)
                if (cells[i].Kind == Kind.Glyph)
                    smallest = Math.Min(smallest, styles[cells[i].Style].Size);
            return smallest == int.MaxValue ? 0 : smallest;
        }
    }

    /// <summary>Computes only <see cref="Size"/> and <see cref="Lines"/>.</summary>
    public Vector2 Measure(string text, in TextSettings settings)
    {
        Shrink(text, settings);
        return Size;
    }

    /// <summary>How many characters of the text are visible; tags, spaces and line breaks are not.</summary>
    internal int CountVisible(string text, in TextSettings settings)
    {
        // The kinds of the cells do not depend on the font size, so there is no need to shrink or
        // break lines. Lines and Size stay as the previous call left them.
        Read(text, settings, settings.Size);
        var visible = 0;
        for (var i = 0; i < count; i++)
            if (cells[i].Kind is Kind.Glyph or Kind.Quad)
                visible++;
        return visible;
    }

    bool Shrink(string text, in TextSettings settings)
    {
        // From 30 down to 25 the sizes tried are 30, 28, 26 and 25. The last one is kept even if
        // the text still does not fit.
        for (var size = settings.Size; ; size = Math.Max(size - ShrinkStep, settings.SmallestSize))
        {
            Read(text, settings, size);
            BreakLines(settings);
            var fits = Fits(settings);
            if (fits || settings.SmallestSize <= 0 || size <= settings.SmallestSize)
                return fits;
        }
    }

    void Read(string text, in TextSettings settings, int size)
    {
        styles.Clear();
        colors.Clear();
        sizes.Clear();
        // The first style is the text's own; NewLine falls back on its size for lines without
        // characters.
        styles.Add(new CellStyle(size, settings.Color));
        count = text.Length;
        if (cells.Length < count)
            cells = new Cell[Math.Max(count, cells.Length * 2)];

        // One face serves all sizes, because its advances are in ems and are multiplied by the
        // size of the style.
        var face = settings.Font.Face(settings.Style);
        for (var i = 0; i < count;)
        {
            if (settings.Rich && text[i] == '<' && TextTag.TryRead(text.AsSpan(i), out var tag))
            {
                // A tag keeps a cell for each of its chars, so that a cell's index is also its
                // index in the text. A picture takes the first of them.
                cells.AsSpan(i, tag.Length).Fill(new Cell { Kind = Kind.Nothing });
                if (tag.Kind == TextTag.Kinds.Quad)
                    cells[i] = new Cell { Kind = Kind.Quad, Character = '口', Advance = tag.Size * size / settings.Size, Style = styles.Count - 1 };
                else
                    ChangeStyle(tag, settings, size);
                i += tag.Length;
                continue;
            }
            // A surrogate pair puts its character into the first cell and Nothing into the second.
            var isPair = char.IsHighSurrogate(text[i]) && i + 1 < count && char.IsLowSurrogate(text[i + 1]);
            var character = isPair ? char.ConvertToUtf32(text[i], text[i + 1]) : text[i];
            var kind = KindOf(character);
            ref var cell = ref cells[i];
            cell.Character = character;
            cell.Style = styles.Count - 1;
            cell.Kind = kind;
            // Spacing is added after every glyph and space, the last one included; NewLine takes
            // that one off again.
            cell.Advance = kind is Kind.Glyph or Kind.Space ? face.Find(character).Advance * styles[^1].Size + settings.Spacing : 0;
            if (isPair)
                cells[i + 1] = new Cell { Kind = Kind.Nothing };
            i += isPair ? 2 : 1;
        }
    }

    /// <summary>
    /// The order matters: line feed and tab also lie below the space and have to be matched before
    /// it. A carriage return becomes Nothing, so "\r\n" breaks the line once.
    /// </summary>
    static Kind KindOf(int character) => character switch
    {
        '\n' => Kind.LineEnd,
        ' ' or '\t' or '\u00A0' or '\u3000' => Kind.Space,
        < ' ' or '\u200B' or '\u2060' or '\uFEFF' or >= 0xFE00 and <= 0xFE0F => Kind.Nothing,
        _ => Kind.Glyph,
    };

    /// <summary>
    /// Open colours and sizes are kept on two separate stacks, so a closing tag brings back the
    /// value around it. An end tag without a beginning changes nothing visible.
    /// </summary>
    void ChangeStyle(in TextTag tag, in TextSettings settings, int size)
    {
        switch (tag.Kind)
        {
            case TextTag.Kinds.Color:
                var color = settings.AdaptsColors ? Legibility.Adapt(tag.Color, settings) : (Color)tag.Color;
                // Multiplying the alphas lets coloured parts fade together with the whole text.
                colors.Add(color.WithAlpha(color.A * settings.Color.A));
                break;
            case TextTag.Kinds.Size:
                // Tag sizes shrink in step with the text: a tag of 20 in a text of 30 that is
                // tried at 24 becomes 16.
                sizes.Add(Math.Max(1, (int)(tag.Size * size / settings.Size)));
                break;
            case TextTag.Kinds.ColorEnd when colors.Count > 0:
                colors.RemoveAt(colors.Count - 1);
                break;
            case TextTag.Kinds.SizeEnd when sizes.Count > 0:
                sizes.RemoveAt(sizes.Count - 1);
                break;
        }
        // Appended rather than changed in place, because earlier cells refer to the styles by
        // index.
        styles.Add(new CellStyle(sizes.Count > 0 ? sizes[^1] : size, colors.Count > 0 ? colors[^1] : settings.Color));
    }

    void BreakLines(in TextSettings settings)
    {
        lines.Clear();
        var limit = settings.Wraps && settings.Area.X > 0 ? settings.Area.X + Tolerance : float.PositiveInfinity;
        // A line begins at start; best is the latest cell before which it may break. The previous
        // character is 0 as long as the line is empty.
        int start = 0, best = 0, previous = 0;
        float width = 0, widthWithoutSpaces = 0, widthAtBest = 0;
        for (var i = 0; i < count; i++)
        {
            ref var cell = ref cells[i];
            if (cell.Kind == Kind.Nothing)
                continue;
            if (cell.Kind == Kind.LineEnd)
            {
                // The line break belongs to the line that it ends, and spaces before it count
                // towards the width, unlike at a wrap.
                AddLine(i + 1, width, settings);
                continue;
            }
            if (previous != 0 && LineBreak.IsAllowed(previous, cell.Character))
                (best, widthAtBest) = (i, widthWithoutSpaces);
            // A tab reaches to the next multiple of four font sizes, so its advance is known only
            // here: at size 10 and width 25 it is 15, which leads to 40.
            if (cell.Character == '\t')
                cell.Advance = TabSizes * styles[cell.Style].Size - width % (TabSizes * styles[cell.Style].Size);
            // Spaces may hang over the edge. A line takes at least one character, however narrow
            // the area, or the loop would never end.
            if (cell.Kind != Kind.Space && previous != 0 && width + cell.Advance > limit)
            {
                // Goes back to the latest allowed break, or breaks right here without one. With
                // advances of 10 and a limit of 35, "ab cd" overflows at the c; if a break is
                // allowed before it, the line gets the width 20, without the space.
                i = best > start ? best : i;
                AddLine(i, best > start ? widthAtBest : widthWithoutSpaces, settings);
                // Cancels the loop's increment, so that this cell is looked at again as the first
                // of the new line.
                i--;
                continue;
            }
            width += cell.Advance;
            previous = cell.Character;
            if (cell.Kind != Kind.Space)
                widthWithoutSpaces = width;
        }
        // Runs even for an empty text or after a final line break, so there is at least one line.
        AddLine(count, width, settings);
        Size = SizeOf(lines, settings.PixelsPerUnit);

        void AddLine(int end, float lineWidth, in TextSettings settings)
        {
            lines.Add(NewLine(start, end, lineWidth, settings));
            start = end;
            best = end;
            previous = 0;
            width = 0;
            widthWithoutSpaces = 0;
        }
    }

    Line NewLine(int start, int end, float width, in TextSettings settings)
    {
        var size = 0;
        var quad = 0f;
        for (var i = start; i < end; i++)
            if (cells[i].Kind == Kind.Quad)
                quad = Math.Max(quad, cells[i].Advance);
            else if (cells[i].Kind != Kind.Nothing)
                size = Math.Max(size, styles[cells[i].Style].Size);
        // An empty line normally has the size of its line break; this is for lines with nothing
        // but tags or no cells at all.
        if (size == 0)
            size = styles[0].Size;
        // A picture can make the line higher: text of size 30 at 1.4 needs 42, a picture of 50
        // makes it 50.
        return new Line(start, end, Math.Max(width - settings.Spacing, 0), Math.Max(size * settings.LineHeight, quad), size);
    }

    /// <summary>
    /// Lines are in design units; the result is in pixels.
    /// </summary>
    static Vector2 SizeOf(List<Line> lines, float scale)
    {
        float width = 0, height = 0;
        foreach (var line in lines)
            (width, height) = (Math.Max(width, line.Width), height + line.Height);
        return new Vector2(width * scale, height * scale);
    }

    /// <summary>
    /// The width is checked too, because a line can be too wide without wrapping or with a single
    /// wide character.
    /// </summary>
    bool Fits(in TextSettings settings) => CountFitting(settings) == lines.Count && (settings.Area.X <= 0 || Size.X <= (settings.Area.X + Tolerance) * settings.PixelsPerUnit);

    /// <summary>The lines that the area's height has room for, at least one. The gap under the last line may lie outside.</summary>
    int CountFitting(in TextSettings settings)
    {
        var height = 0f;
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            // A further line needs room only for its font size, not its full height: two lines of
            // size 30 and height 42 fit into 72.
            if (i > 0 && settings.Area.Y > 0 && height + Math.Min(line.Height, line.Size) > settings.Area.Y + Tolerance)
                return i;
            height += line.Height;
        }
        return lines.Count;
    }

    void CutOff(in TextSettings settings)
    {
        var kept = CountFitting(settings);
        var limit = settings.Area.X > 0 ? settings.Area.X + Tolerance : float.PositiveInfinity;
        // Shortens lines that are too wide, and the last one kept if others are dropped after it.
        for (var i = 0; i < kept; i++)
            if (lines[i].Width > limit || i == kept - 1 && kept < lines.Count)
                lines[i] = EndWithDots(lines[i], limit, settings);
        lines.RemoveRange(kept, lines.Count - kept);
        // Write gives these cells empty quads, so the number of quads still matches the text.
        for (var i = lines[^1].End; i < count; i++)
            cells[i].Kind = Kind.Nothing;
        Size = SizeOf(lines, settings.PixelsPerUnit);
    }

    Line EndWithDots(Line line, float limit, in TextSettings settings)
    {
        var dots = settings.Font.Face(settings.Style).Find('…').Advance;
        var width = 0f;
        int end = line.Start, style = cells[line.Start].Style;
        for (var i = line.Start; i < line.End && cells[i].Kind != Kind.LineEnd; i++)
        {
            if (cells[i].Kind == Kind.Nothing)
                continue;
            // Room for the dots is reserved at each character, in that character's size.
            if (width + cells[i].Advance + dots * styles[cells[i].Style].Size > limit)
                break;
            width += cells[i].Advance;
            // The end moves on only after something other than a space, so the dots follow the
            // last kept character directly.
            if (cells[i].Kind != Kind.Space)
                (end, style, line.Width) = (i + 1, cells[i].Style, width);
        }
        if (end == line.Start)
            line.Width = 0;
        var advance = dots * styles[style].Size;
        // The dots take over the cell after the last kept character. That may be the first cell of
        // the next line, which is why End can grow below.
        cells[end] = new Cell { Character = '…', Advance = advance, Style = style };
        for (var i = end + 1; i < line.End; i++)
            cells[i].Kind = Kind.Nothing;
        return line with { End = Math.Max(line.End, end + 1), Width = line.Width + advance };
    }

    void Write(in TextSettings settings)
    {
        var scale = settings.PixelsPerUnit;
        CollectionsMarshal.SetCount(Vertices, (count + 1) * 4);
        CollectionsMarshal.SetCount(Outlines, settings.Outline > 0 ? count * 4 : 0);
        var quads = CollectionsMarshal.AsSpan(Vertices);
        var outlines = CollectionsMarshal.AsSpan(Outlines);
        // SetCount leaves old vertices in place, and cells without a glyph write no outline.
        outlines.Clear();
        Color32 outlineColor = settings.OutlineColor.WithAlpha(settings.OutlineColor.A * settings.Color.A);

        // Columns 0, 1 and 2 leave none, half or all of the free width on the left; rows do the
        // same with the free height above.
        var (column, row) = ((int)settings.Align % 3, (int)settings.Align / 3);
        var left = -settings.Pivot.X * settings.Area.X;
        // The top of the text, with y pointing up. With a pivot of .5, an area 100 high and 40 of
        // text in the middle row, it is 50 - 60 / 2 = 20 units.
        var y = ((1 - settings.Pivot.Y) * settings.Area.Y - (settings.Area.Y - Size.Y / scale) * row / 2) * scale;
        float pen = 0, baseline = 0;
        int style = -1, page = 0, next = 0;
        GlyphSet? glyphs = null, lined = null;
        foreach (var line in lines)
        {
            pen = Snap((left + (settings.Area.X - line.Width) * column / 2) * scale);
            // Only the baseline is rounded, not y, so that errors do not add up over many lines.
            // At size 30 and height 42 it lies 21 + 10.8 units below the line's top.
            baseline = Snap(y - (line.Height / 2 + BaselineDrop * line.Size) * scale);
            y -= line.Height * scale;
            for (; next < line.End; next++)
            {
                ref var cell = ref cells[next];
                var quad = quads.Slice(next * 4, 4);
                if (cell.Kind == Kind.Quad)
                {
                    var side = cell.Advance * scale;
                    // Centres the picture on the middle of the text beside it, not on its
                    // baseline.
                    var bottom = Snap(baseline + (BaselineDrop * styles[cell.Style].Size * scale) - side / 2);
                    WriteQuad(quad, Snap(pen), bottom, side, side, default, styles[cell.Style].Color, page);
                }
                else if (cell.Kind == Kind.Glyph)
                {
                    // Glyph sets are looked up only when the style changes, and stay in use across
                    // lines.
                    if (cell.Style != style)
                    {
                        style = cell.Style;
                        glyphs = settings.Font.Glyphs(styles[style].Size, settings.Style, scale);
                        lined = settings.Outline > 0 ? settings.Font.Glyphs(styles[style].Size, settings.Style, scale, settings.Outline) : null;
                    }
                    // The glyph is snapped but the pen keeps its fraction, so rounding does not
                    // add up along the line.
                    var x = Snap(pen);
                    var glyph = glyphs!.Find(cell.Character);
                    // Empty quads that follow take over this page.
                    page = glyph.Page;
                    WriteQuad(quad, x + glyph.Left, baseline + glyph.Bottom, glyph.Width, glyph.Height, glyph.UV, styles[style].Color, page);
                    if (lined is not null)
                    {
                        glyph = lined.Find(cell.Character);
                        WriteQuad(outlines.Slice(next * 4, 4), x + glyph.Left, baseline + glyph.Bottom, glyph.Width, glyph.Height, glyph.UV, outlineColor, glyph.Page);
                    }
                    pen += cell.Advance * scale;
                    continue;
                }
                else
                    WriteQuad(quad, Snap(pen), baseline, 0, 0, default, default, page);
                pen += cell.Advance * scale;
            }
        }
        // Covers the cells after the last line and the closing quad, which marks where the pen
        // ended.
        for (; next <= count; next++)
            WriteQuad(quads.Slice(next * 4, 4), Snap(pen), baseline, 0, 0, default, default, page);
    }

    /// <summary>
    /// Halves go up: 2.5 becomes 3 and -2.5 becomes -2.
    /// </summary>
    static float Snap(float pixels) => MathF.Floor(pixels + .5f);

    /// <summary>
    /// The position is the lower left corner. Text.Fill takes a quad as drawn when its first vertex
    /// is higher than its last, so a height of 0 means invisible.
    /// </summary>
    static void WriteQuad(Span<Vertex> quad, float x, float y, float width, float height, Rect uv, Color32 color, int page)
    {
        quad[0] = new Vertex { Position = new(x, y + height, 0), UV = new(uv.X, uv.Top), Color = color, Page = page };
        quad[1] = new Vertex { Position = new(x + width, y + height, 0), UV = new(uv.Right, uv.Top), Color = color, Page = page };
        quad[2] = new Vertex { Position = new(x + width, y, 0), UV = new(uv.Right, uv.Y), Color = color, Page = page };
        quad[3] = new Vertex { Position = new(x, y, 0), UV = new(uv.X, uv.Y), Color = color, Page = page };
    }

    /// <summary>Turns one of the quads into two triangles, from pixels to units.</summary>
    internal static void WriteTriangles(Span<Vertex> quad, Span<Vertex> triangles, float unit)
    {
        // Scales the quad itself, so each one may be converted only once after Place.
        foreach (ref var vertex in quad)
            vertex.Position *= unit;
        triangles[0] = triangles[5] = quad[0];
        triangles[1] = quad[1];
        triangles[2] = triangles[3] = quad[2];
        triangles[4] = quad[3];
    }
}
