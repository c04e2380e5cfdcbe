using Raylib_cs;

namespace Engine;

/// <summary>The backdrop of a field. It scrolls as the camera turns and repeats after each quarter turn.</summary>
sealed class Sky : Renderer
{
    /// <summary>How much of the painting is shown at most, as a multiple of its height.</summary>
    const float Widest = 1.75f;

    /// <summary>The initial offset into the painting, and how often the painting repeats in a quarter turn.</summary>
    const float Left = .1465f, Panoramas = 3;

    // The sky is drawn after the ground to avoid overdraw.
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

    protected internal override void OnDestroyed()
    {
        if (painting)
            painting.Release();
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
        painting = new RenderTexture(1536, 768, hasDepth: false);
        Blit.Draw(Batch.White, painting, paint);
        painting.Repeats = true;
        (material.MainTexture, window) = (painting, Window.Number);
    }

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        // The painting is twice as wide as high and begins where the land ends; a wide picture shows more land.
        var aspect = (float)target.Width / target.Height;
        var bottom = aspect > 1 ? .4f : .6f;
        var height = MathF.Max(1 - bottom, aspect / Widest);
        var width = aspect / height / 2;
        var forward = camera.Place.Forward;
        var turned = MathF.Atan2(forward.X, forward.Z) / MathF.Tau * 4 * Panoramas;
        material.Set("_View", new Vector4(width / 2, .5f / height, Left + width / 2 + turned, (.5f - bottom) / height));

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
