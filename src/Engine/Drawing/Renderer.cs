namespace Engine;

/// <summary>Anything drawn in the world. Order: sorting layer, sorting order, material queue, then distance.</summary>
public abstract class Renderer : Component
{
    bool ownMaterial;

    /// <summary>All enabled renderers.</summary>
    internal static List<Renderer> All { get; } = [];

    public int SortingLayer { get; set; }
    public int SortingOrder { get; set; }

    /// <summary>The renderer's own copy of the material, created on first access.</summary>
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

    /// <summary>Changing these materials affects every renderer that shares them.</summary>
    public Material[] SharedMaterials
    {
        get;
        set => (field, ownMaterial) = (value, false);
    } = [];

    internal Material SharedMaterial => SharedMaterials.Length > 0 && SharedMaterials[0] ? SharedMaterials[0] : Material.Default;

    internal virtual int Queue => SharedMaterial.Queue;

    /// <summary>Whether any camera saw the renderer in the last frame.</summary>
    public bool IsVisible { get; internal set; }
    public event Action<bool>? VisibleChanged;

    /// <summary>Whether a camera saw it in this frame.</summary>
    internal bool Seen { get; set; }

    /// <summary>The bounding sphere in world space, used for culling.</summary>
    internal virtual (Vector3 Center, float Radius) Bounds => (Place.Position, float.PositiveInfinity);

    /// <summary>Adds its triangles to what the camera draws.</summary>
    internal virtual void Draw(Batch batch, Camera camera) { }

    /// <summary>Draws a renderer that added itself to the batch. It need not restore the render state.</summary>
    internal virtual void DrawItself(Camera camera, in Matrix viewProjection, in Target target) { }

    internal void UpdateVisible()
    {
        var changed = Seen != IsVisible;
        IsVisible = Seen;
        Seen = false;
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
