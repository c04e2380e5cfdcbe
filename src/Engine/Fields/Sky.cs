using Raylib_cs;

namespace Engine;

/// <summary>
/// What lies behind everything. It turns with the viewer: after each quarter the same mountains stand there again.
/// </summary>
sealed class Sky : Renderer
{
    /// <summary>The part of the picture above the land's far edge, and the part of the painting that a narrow picture shows.</summary>
    const float Above = .4f, Widest = 1.75f;

    // Behind the ground, so that little of it is drawn in vain.
    readonly Material material = new(Shader.Find("Fields/Sky")!) { Queue = 1001 };
    readonly Vector4[] world = [new(1, 0, 0, 0), new(0, 1, 0, 0), new(0, 0, 1, 0)];
    readonly Mesh square = new();
    RenderTexture? painting;
    int window;

    public Mood Mood { get; set; }

    public Sky()
    {
        SharedMaterials = [material];
        square.Points.AddRange([new(-1, -1, 1), new(1, -1, 1), new(1, 1, 1), new(-1, 1, 1)]);
        square.Triangles.AddRange([0, 1, 2, 0, 2, 3]);
        square.Changed();
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        if (!painting || window != Window.Number)
            Paint();
        batch.Add(this);
    }

    void Paint()
    {
        var paint = new Material(Shader.Find("Fields/Paint/Sky")!);
        Mood.Paint(paint);
        painting = new RenderTexture(1024, 512);
        Blit.Draw(Batch.White, painting, paint);
        painting.Repeats = true;
        (material.MainTexture, window) = (painting, Window.Number);
    }

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        // The painting is twice as wide as high; its lower border lies where the land ends.
        var aspect = (float)target.Width / target.Height;
        var height = MathF.Max(Above, aspect / Widest);
        var (width, forward) = (aspect / height / 2, camera.Place.Forward);
        var turned = MathF.Atan2(forward.X, forward.Z) / MathF.Tau * 4 * 3;
        material.Set("_View", new Vector4(width / 2, .5f / height, .1465f + MathF.Min(width, .703f) / 2 + turned, (Above - .5f) / height));

        var shader = material.Shader;
        Rlgl.EnableShader(shader.Use());
        Batch.Use(Depth.Tested);
        Rlgl.EnableTexture(painting!.Use());
        material.Apply(shader);
        shader.SetMatrix(Matrix.Identity);
        shader.SetVectors("_World", world);
        square.Draw();
    }
}
