namespace Engine;

/// <summary>A corner of a widget's triangles, in the widget's own space.</summary>
public struct Vertex
{
    public Vector3 Position;
    public Color32 Color;
    public Vector2 UV;
    public Vector2 UV2;

    /// <summary>Which of the widget's textures it is drawn from; texts use several glyph pages.</summary>
    public int Page;
}
