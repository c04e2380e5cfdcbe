using Raylib_cs;

namespace Engine;

/// <summary>The land of a <see cref="Field"/>: painted when it is first seen, then only shown with what moves on it.</summary>
sealed class Ground : Renderer
{
    const int Size = 2048, ShadowSize = 1024;

    // Before figures, as some of them can be seen through.
    readonly Material material = new(Shader.Find("Fields/Ground")!) { Queue = 1000 };
    readonly Vector4[] world = new Vector4[3];
    Field field;
    Mesh land;
    ModelMesh things;
    Rect shown;
    RenderTexture? painting;
    int window;

    public void Show(Field field, ModelMesh things)
    {
        (this.field, this.things, land) = (field, things, Land.Build(field.Ring));
        var near = MathF.Max(field.Ring, Field.Depth);
        shown = new(-Field.HalfWidth, -near, Field.HalfWidth * 2, near + Field.Depth);
        material.Set("_Shown", Of(shown));
        material.Set("_Ring", field.Ring);
        SharedMaterials = [material];
    }

    static Vector4 Of(Rect area) => new(area.X, area.Y, area.Width, area.Height);

    protected internal override void OnLateFrame()
    {
        var camera = Camera.Main;
        if (!camera)
            return;
        var (eye, forward) = (camera.Place.Position, camera.Place.Forward);
        var seen = GroundShadow.Middle ?? eye - forward * ((eye.Y - Place.Position.Y) / MathF.Min(forward.Y, -.2f));
        // In steps of its pixels, so that borders of shadows keep still while the viewer moves.
        var width = GroundShadow.Width;
        var pixel = width / GroundShadow.Size;
        GroundShadow.Area = new(MathF.Round((seen.X - width / 2) / pixel) * pixel, MathF.Round((seen.Z - width / 2) / pixel) * pixel, width, width);
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        if (!on)
            GroundShadow.Area = null;
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        if (!painting || window != Window.Number)
            Paint();
        batch.Add(this);
    }

    void Paint()
    {
        var shadows = new RenderTexture(ShadowSize, ShadowSize);
        GroundShadow.Draw(things, shown, shadows);
        var paint = new Material(Shader.Find("Fields/Paint/Ground")!);
        field.Mood.Paint(paint);
        paint.Set("_Shown", Of(shown));
        paint.Set("_Shadows", shadows);
        painting = new RenderTexture(Size, Size);
        Blit.Draw(shadows, painting, paint);
        painting.MakeLevels();
        (material.MainTexture, window) = (painting, Window.Number);
    }

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        if (GroundShadow.Area is { } area)
            material.Set("_Shadowed", Of(area));
        material.Set("_Shadows", GroundShadow.Picture);
        material.Set("_Softness", Quality.Shadows ? 1.2f / GroundShadow.Size : 0);
        var m = Place.LocalToWorld;
        world[0] = new(m.M00, m.M01, m.M02, m.M03);
        world[1] = new(m.M10, m.M11, m.M12, m.M13);
        world[2] = new(m.M20, m.M21, m.M22, m.M23);

        var shader = material.Shader;
        Rlgl.EnableShader(shader.Use());
        Batch.Use(Depth.Written);
        Rlgl.EnableTexture(painting!.Use());
        material.Apply(shader);
        Lighting.Apply(shader, camera, target);
        shader.SetMatrix(viewProjection);
        shader.SetVectors("_World", world);
        land.Draw();
    }
}
