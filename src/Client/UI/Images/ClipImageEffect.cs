/*
 * Replaces the two triangles of a plain image with two four-sided pieces that form a hexagon.
 * Corners are given as parts of the width and height, and At turns them into vertices.
 */
namespace ZorvPlugin.UI;

/// <summary>Cuts the lower left and the upper right corner off an image, from a quarter of each side.</summary>
public sealed class ClipImageEffect : MeshEffect
{
    const float sort = .25f, longer = .75f;

    public override void Change(WidgetMesh mesh)
    {
        if (mesh.Vertices.Count != 6)
        {
            Log.Error("这个组件只能用在simple的image上", this);
            return;
        }
        // Vertices 0 and 2 are taken as opposite corners, between which At interpolates.
        var (low, high) = (mesh.Vertices[0], mesh.Vertices[2]);
        mesh.Clear();
        // Both pieces share the edge from (.75, 1) to (.25, 0), so no gap shows between them.
        Add(new(0, sort), new(0, 1), new(longer, 1), new(sort, 0));
        Add(new(longer, 1), new(1, longer), new(1, 0), new(sort, 0));

        void Add(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
        {
            mesh.Add(At(a));
            mesh.Add(At(b));
            mesh.Add(At(c));
            mesh.Add(At(c));
            mesh.Add(At(d));
            mesh.Add(At(a));
        }

        // Position and UV move by the same part, so the picture is cut and not squeezed. The rest
        // is copied from the low corner.
        Vertex At(Vector2 part) => low with
        {
            Position = low.Position + (Vector3)(part * (high.Position - low.Position)),
            UV = low.UV + part * (high.UV - low.UV),
        };
    }
}
