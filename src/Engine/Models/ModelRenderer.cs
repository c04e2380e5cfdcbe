using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws a skinned mesh, lit by <see cref="Lighting"/>, with an outline.</summary>
public abstract class ModelRenderer : Renderer
{
    static readonly Material usual = Material.Find("Models/Figure")!;
    static readonly Shader plain = Shader.Find("Models/Plain")!;
    static readonly Shader even = Shader.Find("Models/Even")!;
    static readonly Shader litAtCorners = Shader.Find("Models/Corners")!;
    static readonly Shader raging = Shader.Find("Models/Raging")!;
    static readonly Shader ragingAtCorners = Shader.Find("Models/RagingCorners")!;

    /// <summary>Draws a boss who has not begun to rage.</summary>
    static readonly Shader calmAtCorners = ragingAtCorners.With(new(ragingAtCorners), "_Fire");
    static readonly Shader line = Shader.Find("Models/Line")!;
    static readonly Shader dissolveLine = Shader.Find("Models/DissolveLine")!;
    static readonly Shader sideLine = Shader.Find("Models/Side")!;

    /// <summary>How far behind a body the line of its side lies: farther than its parts are from each other.</summary>
    protected virtual float BehindBody => .45f;

    /// <summary>Three matrix rows per node, transforming the rest pose to world space.</summary>
    private protected Vector4[] Nodes { get; set; } = [];

    private protected abstract ModelMesh? Mesh { get; }

    /// <summary>Where the head is that its own arms and weapons must not cover, and how large the figure is. 0 for none.</summary>
    private protected Vector4 Head { get; set; }

    protected ModelRenderer() => SharedMaterials = [usual];

    /// <summary>How bright it is drawn, where 1 is the light of the scene.</summary>
    public float Brightness { get; set; } = 1;

    /// <summary>What stands behind a translucent model must be drawn first.</summary>
    internal override int Queue => SharedMaterial is { Queue: Material.Solid } material && AlphaOf(material) < 1 ? Material.AfterSolid : base.Queue;

    static float AlphaOf(Material material) => material.Color.A * material.GetFloat("_AlphaValue");

    internal override void Draw(Batch batch, Camera camera) => batch.Add(this);

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        if (Mesh is not { } mesh)
            return;
        PlaceNodes();
        Gl.Enable(EnableCap.CullFace);
        Leave(IsMirrored);
        Batch.Use(Depth.Written);
        DrawPieces(mesh, new(camera, viewProjection, target, LineWidth(camera, target)));
        Gl.Disable(EnableCap.CullFace);
    }

    /// <summary>Leaves out the front faces of all that is drawn from now on, or the back faces.</summary>
    static void Leave(bool front) => Gl.CullFace(front ? TriangleFace.Front : TriangleFace.Back);

    /// <summary>Whether the object's scale turns the mesh inside out.</summary>
    private protected virtual bool IsMirrored => false;

    /// <summary>Writes <see cref="Nodes"/> for where the object stands now.</summary>
    private protected abstract void PlaceNodes();

    /// <param name="row">The first of the node's three rows.</param>
    private protected void SetNode(int row, in Matrix m)
    {
        Nodes[row] = new(m.M00, m.M01, m.M02, m.M03);
        Nodes[row + 1] = new(m.M10, m.M11, m.M12, m.M13);
        Nodes[row + 2] = new(m.M20, m.M21, m.M22, m.M23);
    }

    private protected virtual void DrawPieces(ModelMesh mesh, in View view) => Draw(mesh, 0, mesh.Corners, SharedMaterial, view);

    private protected readonly record struct View(Camera Camera, Matrix Projection, Target Target, float LineWidth);

    /// <summary>Returns the outline width in pixels. It scales with a figure shown in the UI and is thin on a field.</summary>
    float LineWidth(Camera camera, in Target target) => camera.Orthographic
        ? MathF.Abs(Place.WorldScale.Y) * target.Height / (2 * camera.Size) * .0052f + .4f
        : target.Height / 960f * 1.25f;

    private protected void Draw(ModelMesh mesh, int start, int count, Material material, in View view)
    {
        var alpha = AlphaOf(material);
        if (alpha <= 0 || count == 0)
            return;
        if (alpha >= 1)
            Gl.Disable(EnableCap.Blend);
        else
        {
            // A depth-only pass keeps the model's hidden surfaces from showing through.
            Gl.ColorMask(false, false, false, false);
            Draw(mesh, start, count, material, material.Shader, view, 0);
            Gl.ColorMask(true, true, true, true);
        }
        Draw(mesh, start, count, material, material.MainTexture is null ? ShaderFor(material, view.Target) : material.Shader, view, 0);
        if (Quality.Outlines && material.GetFloat("_Outline") is > 0 and var width)
        {
            Leave(!IsMirrored); // The outline draws only back faces.
            var (from, to) = (mesh.OutlineCorner(start), mesh.OutlineCorner(start + count));
            var dissolves = material.Has("_DissolvePower") && material.GetFloat("_DissolvePower") > 0;
            Draw(mesh.Outline, from, to - from, material, dissolves ? dissolveLine : line, view, width * view.LineWidth);
            if (!dissolves && material.GetFloat("_SideWidth") is > 0 and var beyond && ShowsSide(beyond))
            {
                var around = Around(mesh);
                if (!ReferenceEquals(around, mesh))
                    (from, to) = (around.OutlineCorner(mesh.Matching(start, around)), around.OutlineCorner(mesh.Matching(start + count, around)));
                Draw(around.Outline, from, to - from, material, sideLine, view, (width + beyond) * view.LineWidth, BehindBody);
            }
            Leave(IsMirrored);
        }
        Gl.Enable(EnableCap.Blend);
    }

    /// <summary>The shader of the same look, as fine as one sees it.</summary>
    Shader ShaderFor(Material material, in Target target)
    {
        var shader = material.Shader;
        var atCorners = IsSmall(target) || !Quality.LightsPixels(IsClose);
        if (ReferenceEquals(shader, raging))
            return !atCorners ? raging : material.GetVector("_Fire").W > 0 ? ragingAtCorners : calmAtCorners;
        return !ReferenceEquals(shader, usual.Shader) ? shader : atCorners ? litAtCorners : HasStuff ? plain : even;
    }

    /// <summary>Whether it is seen so large that light which falls only on the corners of its triangles would show them.</summary>
    private protected virtual bool IsClose => false;

    /// <summary>Whether it is seen so small in this picture that the corners of its triangles lie hardly farther apart than pixels.</summary>
    private protected virtual bool IsSmall(in Target target) => false;

    /// <summary>Whether one sees what its clothes, hair and metal are made of.</summary>
    private protected virtual bool HasStuff => true;

    /// <summary>Whether one sees a line of this width around the whole body. It takes as long to draw as the outline.</summary>
    private protected virtual bool ShowsSide(float width) => true;

    /// <summary>The mesh whose line lies around the whole body, of the same look.</summary>
    private protected virtual ModelMesh Around(ModelMesh mesh) => mesh;

    void Draw(ModelMesh mesh, int start, int count, Material material, Shader shader, in View view, float line, float behind = 0)
    {
        shader.Use();
        shader.SetMatrix(view.Projection);
        (material.MainTexture ?? Batch.White).Use();
        material.Apply(shader);
        Lighting.Apply(shader, view.Camera, view.Target);
        Flare.Apply(shader, view.Camera);
        shader.SetVectors("_Nodes", Nodes);
        shader.SetVectors("_Head", [Head]);
        shader.SetNumber("_Line", line);
        shader.SetNumber("_Behind", behind);
        shader.SetNumber("_Before", material.GetFloat("_Before")); // Not every shader of a model has it among its own values.
        shader.SetNumber("_Brightness", Brightness);
        mesh.Draw(start, count);
    }
}
