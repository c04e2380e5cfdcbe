using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A model vertex in the layout that the GPU reads.</summary>
[StructLayout(LayoutKind.Sequential)]
struct ModelVertex
{
    public Vector3 Position, Normal;

    /// <summary>The outline's direction, smooth even at hard edges, and its width.</summary>
    public Vector3 Outwards;
    public float LineWidth;

    /// <summary>The indices of the two nodes and the weight of the second.</summary>
    public float FirstNode, SecondNode, Weight;
    public float Glow;

    /// <summary>Alpha holds the gloss.</summary>
    public Color32 Color;

    /// <summary>Where the thing stands on its field. In place of the height it has its <see cref="Scenery.Depth"/>. Figures have in X how far the point belongs to the head, or -1 for a tail, in Y minus the number of its <see cref="Stuff"/>, and in Z how far it follows the node after the second one.</summary>
    public Vector3 Root;

    /// <summary>The node that moves a figure's point most.</summary>
    public readonly int Carrier => (int)(Weight <= .5f ? FirstNode : Root.Z > .5f ? SecondNode + 1 : SecondNode);
}
