using Raylib_cs;

namespace Engine;

/// <summary>Draws a mesh of which each point is carried by nodes: a fill in the light of <see cref="Lighting"/> and an outline.</summary>
public abstract class ModelRenderer : Renderer
{
    static readonly Material usual = new(Shader.Find("Models/Figure")!) { Queue = 2000 };
    static readonly Shader line = Shader.Find("Models/Line")!;

    /// <summary>Three rows of a matrix for each node, from the resting model into the world.</summary>
    private protected Vector4[] Nodes { get; set; } = [];

    private protected abstract ModelMesh? Mesh { get; }

    protected ModelRenderer() => SharedMaterials = [usual];

    internal override void Draw(Batch batch, Camera camera) => batch.Add(this);

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        if (Mesh is not { } mesh)
            return;
        PlaceNodes();
        var material = SharedMaterial;
        var outline = material.GetFloat("_Outline");
        var clear = material.Color.A * material.GetFloat("_AlphaValue") is var alpha && alpha < 1;
        if (alpha <= 0)
            return;

        Rlgl.EnableBackfaceCulling();
        Batch.Use(Depth.Written);
        if (clear)
        {
            // What lies behind its own front must not shine through.
            Rlgl.ColorMask(false, false, false, false);
            Draw(mesh, material, material.Shader, camera, viewProjection, target, 0);
            Rlgl.ColorMask(true, true, true, true);
        }
        Draw(mesh, material, material.Shader, camera, viewProjection, target, 0);
        if (outline > 0 && Quality.Outlines)
        {
            Rlgl.SetCullFace(0); // Only back faces are left.
            Draw(mesh, material, line, camera, viewProjection, target, outline * LineWidth(camera, target));
            Rlgl.SetCullFace(1);
        }
    }

    /// <summary>Writes <see cref="Nodes"/> for where the object stands now.</summary>
    private protected abstract void PlaceNodes();

    /// <summary>In pixels: near figures on a page have a stronger line than a crowd on a field.</summary>
    static float LineWidth(Camera camera, in Target target) =>
        camera.Orthographic ? target.Height / (2 * camera.Size) * .0052f + .4f : target.Height / 960f * 1.25f;

    void Draw(ModelMesh mesh, Material material, Shader shader, Camera camera, in Matrix viewProjection, in Target target, float line)
    {
        Rlgl.EnableShader(shader.Use());
        shader.SetMatrix(viewProjection);
        Rlgl.EnableTexture((material.MainTexture ?? Batch.White).Use());
        material.Apply(shader);
        Lighting.Apply(shader, camera, target);
        shader.SetVectors("_Nodes", Nodes);
        shader.SetNumber("_Line", line);
        mesh.Draw();
    }
}
