namespace Engine;

/// <summary>Anything drawn in the world. Order: sorting layer, sorting order, material queue, then distance.</summary>
public abstract class Renderer : Component
{
    public int SortingLayer { get; set; }
    public int SortingOrder { get; set; }

    /// <summary>An own copy, made when first asked for.</summary>
    public Material Material { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The materials as they are shared with others.</summary>
    public Material[] SharedMaterials { get; set; } = [];

    /// <summary>Seen by any camera in the last frame.</summary>
    public bool IsVisible { get; internal set; }
    public event Action<bool>? VisibleChanged;
}
