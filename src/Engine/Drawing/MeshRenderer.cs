/*
 * Draws a mesh at its object's place, the whole mesh once per material, and gives Painter a
 * bounding sphere for culling.
 */
namespace Engine;

public class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            var scale = Place.WorldScale;
            // The largest axis scale, sign ignored, keeps the sphere around the mesh: radius 2 at
            // scale (1, -3, 2) gives 6.
            return (Place.Position, Mesh ? Mesh.Radius * MathF.Max(MathF.Abs(scale.X), MathF.Max(MathF.Abs(scale.Y), MathF.Abs(scale.Z))) : 0);
        }
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        if (!Mesh)
            return;
        var toWorld = Place.LocalToWorld;
        if (SharedMaterials.Length == 0)
            batch.Add(Mesh, toWorld, SharedMaterial);
        foreach (var material in SharedMaterials)
            if (material)
                batch.Add(Mesh, toWorld, material);
    }
}
