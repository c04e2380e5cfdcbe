/*
 * Puts an offset, single-colour copy of the widget's shape into mesh.Below, which is drawn before
 * the widget's own vertices. Effects run in component order, so an Outline must come before the
 * Shadow to be included in it. Outline builds its own copies with CopyBelow too.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A copy of the widget's shape, its outline included, a little beside it.</summary>
public sealed class Shadow : MeshEffect
{
    Color color = new(0, 0, 0, .5f);
    Vector2 offset = new(0, -2);

    public Color Color { get => color; set => Set(ref color, value); }
    public Vector2 Offset { get => offset; set => Set(ref offset, value); }

    public override void Change(WidgetMesh mesh)
    {
        var outline = mesh.Below.Count;
        if (outline == 0)
        {
            CopyBelow(mesh, offset, color);
            return;
        }
        // One image quad outlined 12 times gives 72 vertices, so the list grows to 144. The upper
        // half receives the outline unchanged; the lower half, drawn first, becomes the shadow.
        CollectionsMarshal.SetCount(mesh.Below, outline * 2);
        // Taken after SetCount, because growing the list can replace its array.
        var below = CollectionsMarshal.AsSpan(mesh.Below);
        below[..outline].CopyTo(below[outline..]);
        Move(below[..outline], offset, color);
    }

    /// <summary>Adds an offset, single-colour copy of the widget's triangles behind it.</summary>
    internal static void CopyBelow(WidgetMesh mesh, Vector2 offset, Color32 color)
    {
        var start = mesh.Below.Count;
        mesh.Below.AddRange(CollectionsMarshal.AsSpan(mesh.Vertices));
        Move(CollectionsMarshal.AsSpan(mesh.Below)[start..], offset, color);
    }

    static void Move(Span<Vertex> vertices, Vector3 offset, Color32 color)
    {
        foreach (ref var vertex in vertices)
        {
            vertex.Position += offset;
            // Faded vertices cast a fainter copy: alpha 128 on both sides gives 128 * 128 / 255 =
            // 64.
            vertex.Color = color with { A = (byte)(color.A * vertex.Color.A / 255) };
        }
    }
}
