namespace Engine;

/// <summary>
/// The triangles of a widget as one stream, three vertices each. Images and texts put six in a quad: images clockwise from
/// the lower left; texts upper left, upper right, lower right, lower right, lower left, upper left.
/// </summary>
public sealed class WidgetMesh
{
    public List<Vertex> Vertices { get; } = [];

    /// <summary>
    /// Outline and shadow triangles, drawn first. They are kept separate so that effects can index the widget's own quads.
    /// </summary>
    internal List<Vertex> Below { get; } = [];

    public void Clear() => Vertices.Clear();
    public void Add(in Vertex vertex) => Vertices.Add(vertex);

    /// <summary>A quad of an image: six vertices, clockwise from the lower left.</summary>
    public void AddQuad(Rect area, Rect uv, Color32 color)
    {
        var lowerLeft = new Vertex { Position = new(area.X, area.Y), UV = new(uv.X, uv.Y), Color = color };
        var upperLeft = new Vertex { Position = new(area.X, area.Top), UV = new(uv.X, uv.Top), Color = color };
        var upperRight = new Vertex { Position = new(area.Right, area.Top), UV = new(uv.Right, uv.Top), Color = color };
        var lowerRight = new Vertex { Position = new(area.Right, area.Y), UV = new(uv.Right, uv.Y), Color = color };
        AddQuad(lowerLeft, upperLeft, upperRight, lowerRight);
    }

    /// <summary>Two triangles over four corners that follow each other.</summary>
    public void AddQuad(in Vertex first, in Vertex second, in Vertex third, in Vertex fourth)
    {
        Add(first);
        Add(second);
        Add(third);
        Add(third);
        Add(fourth);
        Add(first);
    }
}
