namespace Engine;

/// <summary>Something visible on a canvas. Override <see cref="Fill"/> to draw your own triangles.</summary>
public abstract class Widget : Component
{
    Color color = Color.White;
    Rect filledFor;
    bool changed = true;
    int placedVersion = -1;

    public Color Color
    {
        get => color;
        set
        {
            changed |= (Color32)color != (Color32)value;
            color = value;
        }
    }

    /// <summary>Null uses the default material. Materials are compared by reference.</summary>
    public Material? Material { get; set; }

    /// <summary>Whether the widget receives and blocks pointer events.</summary>
    public bool TakesHits { get; set; } = true;

    public RectPlace Rect => (RectPlace)Place;
    public Canvas? Canvas => Object.GetAbove<Canvas>(hidden: true);

    /// <summary>The triangles as last made; drawing reads them.</summary>
    internal WidgetMesh Mesh { get; } = new();

    /// <summary>The alpha of all groups above, multiplied.</summary>
    internal float GroupAlpha => Fade * (Group?.TotalAlpha ?? 1) * (Control?.ShowsPaler(this) == true ? Control.Paler : 1);

    /// <summary>The rectangle in the world that the widget is cut to, from all clip areas above.</summary>
    internal Rect? Clip => ClipArea?.Visible;

    /// <summary>The nearest group and control among the ancestors, found when the canvas lists its widgets.</summary>
    internal Group? Group { get; set; }
    internal Control? Control { get; set; }
    internal ClipArea? ClipArea { get; set; }

    /// <summary>The axis-aligned world bounds as of the last layout step.</summary>
    internal Rect Bounds { get; private set; }

    /// <summary>An extra alpha for tweens, multiplied with the colour's own.</summary>
    internal float Fade { get; set; } = 1;

    /// <summary>Rebuilds the mesh at the end of the frame.</summary>
    public void MarkChanged()
    {
        changed = true;
        if (this is ILayoutSize && Object)
            Layout.Mark(Rect);
    }

    /// <summary>Override to reject points inside the rectangle.</summary>
    public virtual bool IsHit(Vector2 screenPoint, Camera? camera) => true;

    /// <summary>The texture of a vertex page.</summary>
    protected internal virtual Texture? PageTexture(int page) => null;
    protected internal abstract void Fill(WidgetMesh mesh);

    /// <summary>Rebuilds the mesh if the rectangle or the widget has changed.</summary>
    internal void Refresh()
    {
        var rect = Rect;
        var version = rect.Version;
        if (version != placedVersion)
        {
            placedVersion = version;
            Bounds = Layout.WorldBounds(rect);
        }
        else if (!changed)
            return;

        var area = rect.Area;
        if (!changed && area == filledFor)
            return;
        changed = false;
        filledFor = area;
        Mesh.Below.Clear();
        Mesh.Clear();
        try
        {
            Fill(Mesh);
            var components = Object.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is IMeshEffect effect && components[i].IsEnabled)
                    effect.Change(Mesh);
        }
        catch (Exception e)
        {
            Log.Exception(e, this);
        }
    }
}
