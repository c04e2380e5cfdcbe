using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Triangles built in code. Call <see cref="Changed"/> to upload new values.</summary>
public sealed class Mesh : Asset
{
    CardHandle array, buffer;
    Vertex[] vertices = [];
    int count;
    bool changed = true;

    public List<Vector3> Points { get; } = [];
    public List<Vector3> Normals { get; } = [];
    public List<Vector2> UV { get; } = [];
    public List<Color32> Colors { get; } = [];
    public List<int> Triangles { get; } = [];

    /// <summary>The distance of the farthest point from the mesh's origin.</summary>
    internal float Radius { get; private set; }

    public void Clear()
    {
        Points.Clear();
        Normals.Clear();
        UV.Clear();
        Colors.Clear();
        Triangles.Clear();
        Changed();
    }

    public void Changed()
    {
        changed = true;
        var radius = 0f;
        foreach (var point in Points)
            radius = MathF.Max(radius, point.LengthSquared);
        Radius = MathF.Sqrt(radius);
    }

    /// <summary>Draws the mesh in this frame only, for all cameras that see the layer.</summary>
    public void DrawOnce(Material material, Matrix? toWorld = null, int layer = 0)
    {
        if (Triangles.Count > 0)
            Painter.Add(new PassingMesh(this, toWorld ?? Matrix.Identity, material, layer, Time.Frame));
    }

    internal void Draw()
    {
        if (changed || array == 0)
            Upload();
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, count);
    }

    unsafe void Upload()
    {
        count = Triangles.Count;
        var fits = array != 0 && count <= vertices.Length;
        if (vertices.Length < count)
            vertices = new Vertex[count];
        var i = 0;
        foreach (var corner in CollectionsMarshal.AsSpan(Triangles))
        {
            vertices[i++] = new Vertex
            {
                Position = Points[corner],
                Color = corner < Colors.Count ? Colors[corner] : new Color32(255, 255, 255),
                UV = corner < UV.Count ? UV[corner] : default,
            };
        }

        fixed (Vertex* start = vertices)
        {
            if (fits)
                Rlgl.UpdateVertexBuffer(buffer, start, count * sizeof(Vertex), 0);
            else
            {
                Free();
                Rlgl.EnableVertexArray(array = Rlgl.LoadVertexArray());
                buffer = Rlgl.LoadVertexBuffer(start, vertices.Length * sizeof(Vertex), true);
                Batch.DescribeVertices();
            }
        }
        changed = false;
    }

    void Free()
    {
        Forgotten.Add(array, Rlgl.UnloadVertexArray);
        Forgotten.Add(buffer, Rlgl.UnloadVertexBuffer);
    }

    ~Mesh() => Free();
}
