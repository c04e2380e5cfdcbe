namespace Engine;

/// <summary>Something visible on a canvas. Override <see cref="Fill"/> to draw your own triangles.</summary>
public abstract class Widget : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>None for the usual look. Compared by identity.</summary>
    public Material? Material { get; set; }

    /// <summary>Whether the pointer stops here.</summary>
    public bool TakesHits { get; set; } = true;

    public RectPlace Rect => (RectPlace)Place;
    public Canvas? Canvas => throw new NotImplementedException();

    /// <summary>The triangles as last made; drawing reads them.</summary>
    internal WidgetMesh Mesh { get; } = new();

    /// <summary>The alpha of all groups above, multiplied.</summary>
    internal float GroupAlpha { get; set; } = 1;

    /// <summary>The rectangle in the world that the widget is cut to, from all clip areas above.</summary>
    internal Rect? Clip { get; set; }

    /// <summary>Makes the triangles anew at the end of the frame.</summary>
    public void MarkChanged() => throw new NotImplementedException();

    /// <summary>A chance to refuse a point inside the rectangle.</summary>
    public virtual bool IsHit(Vector2 screenPoint, Camera? camera) => true;

    /// <summary>The texture of a vertex page.</summary>
    protected internal virtual Texture? PageTexture(int page) => null;
    protected internal abstract void Fill(WidgetMesh mesh);
}
