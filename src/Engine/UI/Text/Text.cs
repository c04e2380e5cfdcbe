using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A label with rich text: nested &lt;color=…&gt; and &lt;size=…&gt;. Its mesh has one quad a character, empty ones for tags,
/// spaces and line breaks included.
/// </summary>
public class Text : Widget, ILayoutSize
{
    /// <summary>In characters: many times what any page shows. All of them are laid out at once, each in several quads.</summary>
    const int Longest = 20_000;

    static readonly TextLayout layout = new();
    static readonly List<Text> shown = [];

    string value = "";
    Font? font;
    int size = 30, smallestSize, revealed = int.MaxValue;
    FontStyle style;
    Align align = Align.Left;
    float lineHeight = 1.4f, spacing;
    bool wraps = true, rich = true, cutsOff;
    float preferredWidth = -1, measuredFor = -1, measuredHeight;
    int place;

    /// <summary>What is far longer than any page loses its end.</summary>
    [TemplateName("text")]
    public virtual string Value { get => value; set => Set(ref this.value, value is null ? "" : value.Length > Longest ? value[..Longest] : value); }
    public Font? Font { get => font; set => Set(ref font, value); }
    public int Size { get => size; set => Set(ref size, value); }

    /// <summary>Shrinks down to this size to fit; 0 keeps the size.</summary>
    public int SmallestSize { get => smallestSize; set => Set(ref smallestSize, value); }
    public FontStyle Style { get => style; set => Set(ref style, value); }
    public Align Align { get => align; set => Set(ref align, value); }

    /// <summary>The distance between baselines as a multiple of the font size.</summary>
    public float LineHeight { get => lineHeight; set => Set(ref lineHeight, value); }

    /// <summary>Added between characters.</summary>
    public float Spacing { get => spacing; set => Set(ref spacing, value); }
    public bool Wraps { get => wraps; set => Set(ref wraps, value); }
    public bool Rich { get => rich; set => Set(ref rich, value); }

    /// <summary>Whether text that does not fit ends with "…" instead of overflowing.</summary>
    public bool CutsOff { get => cutsOff; set => Set(ref cutsOff, value); }

    /// <summary>How many characters are visible; tags, spaces and line breaks do not count.</summary>
    internal int Revealed
    {
        get => revealed;
        set
        {
            if (revealed == value)
                return;
            revealed = value;
            MarkChanged();
        }
    }

    internal int CountVisible() => layout.CountVisible(Value, SettingsFor(default));

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        preferredWidth = measuredFor = -1;
        MarkChanged();
    }

    public float MinWidth => 0;
    public float MinHeight => 0;

    /// <summary>Valid as soon as the text is set, without waiting for layout.</summary>
    public virtual float PreferredWidth
    {
        get
        {
            if (preferredWidth < 0)
                preferredWidth = Measure(Value, 0).X;
            return preferredWidth;
        }
    }
    public virtual float PreferredHeight => HeightFor(Rect.Width);
    public float FlexibleWidth => -1;
    public float FlexibleHeight => -1;

    public virtual float HeightFor(float width)
    {
        if (measuredFor != width)
            (measuredFor, measuredHeight) = (width, Measure(Value, width).Y);
        return measuredHeight;
    }

    /// <summary>Measures a text in this label's style, wrapped at the width; 0 disables wrapping.</summary>
    protected Vector2 Measure(string text, float width)
    {
        var settings = SettingsFor(new Vector2(width, 0)) with { SmallestSize = 0 };
        return layout.Measure(text, settings) / settings.PixelsPerUnit;
    }

    /// <summary>How this label sets its text in an area.</summary>
    public TextSettings SettingsFor(Vector2 area)
    {
        var settings = new TextSettings
        {
            Font = font ? font : Font.Default,
            Size = size,
            SmallestSize = smallestSize,
            Style = style,
            Color = Color,
            Align = align,
            Area = area,
            Pivot = Rect.Pivot,
            LineHeight = lineHeight,
            Spacing = spacing,
            Wraps = wraps,
            Rich = rich,
            AdaptsColors = true,
            CutsOff = cutsOff,
            PixelsPerUnit = PixelsPerUnit,
        };
        Outline.AddTo(ref settings, Object);
        return settings;
    }

    /// <summary>Texture pixels per unit.</summary>
    public float PixelsPerUnit => Font.PixelsPerUnit;

    /// <summary>The nearest point that lies on a whole pixel.</summary>
    public Vector2 Snap(Vector2 point) => new(MathF.Floor(point.X * PixelsPerUnit + .5f) / PixelsPerUnit, MathF.Floor(point.Y * PixelsPerUnit + .5f) / PixelsPerUnit);

    protected internal override Texture? PageTexture(int page) => GlyphPages.TextureOf(page);

    protected internal override void Fill(WidgetMesh mesh)
    {
        var text = Value;
        if (text == "")
            return;
        layout.Place(text, SettingsFor(Rect.Size));
        var unit = 1 / PixelsPerUnit;
        var left = revealed;
        CollectionsMarshal.SetCount(mesh.Vertices, text.Length * 6);
        var from = CollectionsMarshal.AsSpan(layout.Vertices);
        var to = CollectionsMarshal.AsSpan(mesh.Vertices);
        var outlines = CollectionsMarshal.AsSpan(layout.Outlines);
        for (var i = 0; i < text.Length; i++)
        {
            var quad = from.Slice(i * 4, 4);
            var isDrawn = quad[0].Position.Y > quad[3].Position.Y;
            if (isDrawn && left-- <= 0)
                quad[0].Position = quad[1].Position = quad[2].Position = quad[3].Position;
            else if (isDrawn && outlines.Length > 0)
            {
                CollectionsMarshal.SetCount(mesh.Below, mesh.Below.Count + 6);
                TextLayout.WriteTriangles(outlines.Slice(i * 4, 4), CollectionsMarshal.AsSpan(mesh.Below)[^6..], unit);
            }
            TextLayout.WriteTriangles(quad, to.Slice(i * 6, 6), unit);
        }
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        if (on)
        {
            place = shown.Count;
            shown.Add(this);
            MarkChanged();
            return;
        }
        shown[^1].place = place;
        shown[place] = shown[^1];
        shown.RemoveAt(shown.Count - 1);
    }

    /// <summary>Makes all visible texts anew after their glyphs have moved.</summary>
    internal static void RefreshAll()
    {
        foreach (var text in shown)
            text.MarkChanged();
    }
}
