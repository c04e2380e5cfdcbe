/*
 * Tints the widget's own vertices by their height, measured over the whole mesh; those in Below
 * keep their colours.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Blends the widget's colours from top to bottom.</summary>
public sealed class TwoColors : MeshEffect
{
    Color top = Color.White, bottom = Color.White;

    public Color Top { get => top; set => Set(ref top, value); }
    public Color Bottom { get => bottom; set => Set(ref bottom, value); }

    public override void Change(WidgetMesh mesh)
    {
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        float lowest = float.MaxValue, highest = float.MinValue;
        foreach (ref var vertex in vertices)
            (lowest, highest) = (Math.Min(lowest, vertex.Position.Y), Math.Max(highest, vertex.Position.Y));
        // Keeps the division defined when all vertices lie at one height; they then get the bottom
        // colour.
        var height = Math.Max(highest - lowest, 1e-5f);
        // With heights from 10 to 30, a vertex at 15 is multiplied by the colour a quarter of the
        // way from bottom to top.
        foreach (ref var vertex in vertices)
            vertex.Color = vertex.Color * (bottom + (top - bottom) * ((vertex.Position.Y - lowest) / height));
    }
}
