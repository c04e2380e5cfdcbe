/*
 * Keeps the laid-out text as a list of triangles and hands it to the batch in runs that share a
 * glyph page. Setters only mark that list as stale. Bounds and Draw both read it through
 * Triangles, which refills it first if a property or the glyph version has changed.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Text in the 3D world, placed around its object at .1 world units per design pixel. It may have an <see cref="Outline"/>.
/// </summary>
public class WorldText : Renderer
{
    const float UnitsPerPixel = .1f;

    /// <summary>
    /// Shared by all instances, so Fill copies the quads out before another text is laid out.
    /// </summary>
    static readonly TextLayout layout = new();

    readonly List<Vertex> triangles = [];
    string value = "";
    Font? font;
    int size = 30, glyphs;
    Color color = Color.White;
    Align align = Align.Center;
    bool changed = true;

    [TemplateName("text")]
    public string Value { get => value; set => Set(ref this.value, value ?? ""); }
    public Font? Font { get => font; set => Set(ref font, value); }
    public int Size { get => size; set => Set(ref size, value); }
    public Color Color { get => color; set => Set(ref color, value); }
    public Align Align { get => align; set => Set(ref align, value); }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        changed = true;
    }

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            var reach = 0f;
            // Compares squared lengths and takes one root at the end; empty text gives radius 0.
            foreach (ref var vertex in Triangles())
                reach = MathF.Max(reach, vertex.Position.LengthSquared);
            var toWorld = Place.LocalToWorld;
            return (Place.Position, toWorld.Direction(new Vector3(MathF.Sqrt(reach), 0, 0)).Length);
        }
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        var left = Triangles();
        while (!left.IsEmpty)
        {
            var page = left[0].Page;
            // Each quad is six vertices, so its first one tells the page. Quads on pages 0, 0, 1
            // give runs of 12 and 6.
            var end = 6;
            while (end < left.Length && left[end].Page == page)
                end += 6;
            batch.Add(left[..end], Place.LocalToWorld, 1, GlyphPages.TextureOf(page), SharedMaterial, depth: Depth.Tested);
            left = left[end..];
        }
    }

    Span<Vertex> Triangles()
    {
        if (changed || glyphs != GlyphPages.Version)
            Fill();
        return CollectionsMarshal.AsSpan(triangles);
    }

    void Fill()
    {
        changed = false;
        // Read before the layout, so a version that changes during it causes another refill.
        glyphs = GlyphPages.Version;
        triangles.Clear();
        var settings = new TextSettings
        {
            Font = font ? font : Font.Default,
            Size = size,
            Color = color,
            Align = align,
            LineHeight = 1.4f,
            Rich = true,
            PixelsPerUnit = Font.PixelsPerUnit,
        };
        Outline.AddTo(ref settings, Object);
        layout.Place(value, settings);
        // Outlines precede the letters in the list, and Draw keeps that order.
        Add(layout.Outlines);
        Add(layout.Vertices);
    }

    void Add(List<Vertex> quads)
    {
        var from = CollectionsMarshal.AsSpan(quads);
        for (; !from.IsEmpty; from = from[4..])
        {
            if (from[0].Position == from[2].Position)
                continue;
            CollectionsMarshal.SetCount(triangles, triangles.Count + 6);
            // Divides out the glyph resolution: at 2 pixels per unit, 40 pixels become 2 world
            // units.
            TextLayout.WriteTriangles(from[..4], CollectionsMarshal.AsSpan(triangles)[^6..], UnitsPerPixel / Font.PixelsPerUnit);
        }
    }
}
