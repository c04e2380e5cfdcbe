namespace Engine;

/// <summary>Anything drawn in the world. Order: sorting layer, sorting order, material queue, then distance.</summary>
public abstract class Renderer : Component
{
    bool ownMaterial;

    /// <summary>Those that are switched on.</summary>
    internal static List<Renderer> All { get; } = [];

    public int SortingLayer { get; set; }
    public int SortingOrder { get; set; }

    /// <summary>An own copy, made when first asked for.</summary>
    public Material Material
    {
        get
        {
            if (!ownMaterial)
                Material = new Material(SharedMaterial);
            return SharedMaterials[0];
        }
        set
        {
            if (!ownMaterial)
            {
                SharedMaterials = SharedMaterials.Length == 0 ? new Material[1] : [.. SharedMaterials];
                ownMaterial = true;
            }
            SharedMaterials[0] = value;
        }
    }

    /// <summary>The materials as they are shared with others.</summary>
    public Material[] SharedMaterials
    {
        get;
        set => (field, ownMaterial) = (value, false);
    } = [];

    internal Material SharedMaterial => SharedMaterials.Length > 0 && SharedMaterials[0] ? SharedMaterials[0] : Material.Default;

    /// <summary>Seen by any camera in the last frame.</summary>
    public bool IsVisible { get; internal set; }
    public event Action<bool>? VisibleChanged;

    /// <summary>Whether a camera saw it in this frame.</summary>
    internal bool Seen { get; set; }

    /// <summary>A ball around everything that it draws, in the world; cameras skip what lies outside their view.</summary>
    internal virtual (Vector3 Center, float Radius) Bounds => (Place.Position, float.PositiveInfinity);

    /// <summary>Adds its triangles to what the camera draws.</summary>
    internal virtual void Draw(Batch batch, Camera camera) { }

    /// <summary>For those that put themselves into the batch: draws at once, and may leave any state behind.</summary>
    internal virtual void DrawItself(Camera camera, in Matrix viewProjection, in Target target) { }

    internal void UpdateVisible()
    {
        var changed = Seen != IsVisible;
        (IsVisible, Seen) = (Seen, false);
        if (changed)
            GameLoop.Run(VisibleChanged, IsVisible);
    }

    internal override void OnSwitched(bool on)
    {
        if (on)
        {
            All.Add(this);
            return;
        }
        All.Remove(this);
        Seen = false;
        UpdateVisible();
    }
}
