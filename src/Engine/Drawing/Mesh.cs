/*
 * Holds triangles as editable lists and copies them to the graphics card only when needed. Callers
 * fill the lists and then call Changed, which marks the copy as stale and measures the radius; the
 * next Draw uploads before drawing. DrawOnce only queues the mesh, for Painter to draw within the
 * same frame.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Triangles built in code. Call <see cref="Changed"/> to upload new values.</summary>
public sealed class Mesh : Asset
{
    CardHandle array, buffer, order;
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
        // Squared lengths are compared, so one root at the end is enough: points (3, 4, 0) and (1,
        // 0, 0) give 5.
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

    internal unsafe void Draw()
    {
        if (changed || array == 0)
            Upload();
        Gl.BindVertexArray(array);
        Gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, null);
    }

    void Upload()
    {
        count = Triangles.Count;
        // The array only grows, so after the mesh shrinks it holds old vertices past Points.Count;
        // the upload below slices them off.
        if (vertices.Length < Points.Count)
            vertices = new Vertex[Points.Count];
        // Colors and UV may be shorter than Points: the remaining vertices become white or get (0,
        // 0).
        for (var i = 0; i < Points.Count; i++)
            vertices[i] = new Vertex
            {
                Position = Points[i],
                Color = i < Colors.Count ? Colors[i] : new Color32(255, 255, 255),
                UV = i < UV.Count ? UV[i] : default,
            };

        if (array == 0)
        {
            (array, buffer) = Batch.MakeArray();
            order = Gl.GenBuffer();
        }
        // The vertex array must be bound before the index buffer, because it records that binding
        // and Draw binds the array alone.
        Gl.BindVertexArray(array);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, order);
        Gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, vertices.AsSpan(0, Points.Count), BufferUsageARB.DynamicDraw);
        Gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(Triangles), BufferUsageARB.DynamicDraw);
        changed = false;
    }

    /// <summary>
    /// Finalizers run on their own thread, so the handles wait in a queue for Forgotten.Free. A
    /// mesh that was never drawn has zero handles, which are skipped.
    /// </summary>
    ~Mesh()
    {
        Forgotten.Add(array, array => Gl.DeleteVertexArray(array));
        Forgotten.Add(buffer, buffer => Gl.DeleteBuffer(buffer));
        Forgotten.Add(order, buffer => Gl.DeleteBuffer(buffer));
    }
}
