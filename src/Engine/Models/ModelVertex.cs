using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A point of a model as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
struct ModelVertex
{
    public Vector3 Position, Normal;

    /// <summary>Where the outline lies, smooth also at sharp edges, and how wide it is there.</summary>
    public Vector3 Outwards;
    public float LineWidth;

    /// <summary>The numbers of the two nodes that carry it, and the share of the second.</summary>
    public float FirstNode, SecondNode, Weight;
    public float Glow;

    /// <summary>Alpha holds the gloss.</summary>
    public Color32 Color;
}
