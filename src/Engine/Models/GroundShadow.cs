using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// A top-down shadow texture: red for cast shadows, green for contact shadows, blue where the painted shadow of a thing is taken
/// away with it. It is redrawn every frame while a ground has set its
/// area.
/// </summary>
public static class GroundShadow
{
    /// <summary>In units of the world.</summary>
    public const float UsualWidth = 17;
    const int Size = 384;

    /// <summary>The height from which a figure no longer darkens the ground below its feet.</summary>
    const float Aloft = 3;

    static readonly Material material = Material.Find("Models/Shadow")!;
    static readonly Material soft = Material.Find("Screen/Soften")!;
    static readonly Mesh disc = MakeDisc(), frame = MakeFrame();
    static RenderTexture? hard, picture;

    /// <summary>The ground area covered, in world x and z. If null, nothing is drawn.</summary>
    public static Rect? Area { get; set; }

    /// <summary>The centre of the shadowed area; null follows the point that the camera looks at.</summary>
    public static Vector3? Middle { get; set; }
    public static float Width { get; set; } = UsualWidth;

    /// <summary>Its lower left corner is the area's minimum x and z.</summary>
    public static Texture Picture => picture ??= new(Size, Size, hasDepth: false);

    /// <summary>Projects world space along the light onto the ground, then into the texture.</summary>
    static Matrix Projection(Rect area, Vector3 light) => new()
    {
        M00 = 2 / area.Width, M01 = -2 * light.X / light.Y / area.Width, M03 = -2 * area.X / area.Width - 1,
        M11 = -2 * light.Z / light.Y / area.Height, M12 = 2 / area.Height, M13 = -2 * area.Y / area.Height - 1,
        M33 = 1,
    };

    internal static void Draw()
    {
        var viewer = Camera.Main;
        if (Area is not { } area || !viewer)
            return;
        Begin(hard ??= new(Size * 2, Size * 2, hasDepth: false));
        var figures = viewer.Mask | viewer.ShadowMask;
        DrawFeet(Projection(area, Vector3.Up), figures);
        TakeAway(area, viewer.Mask);
        if (Quality.Shadows)
        {
            Gl.ColorMask(true, false, false, false);
            var projection = Projection(area, Lighting.Turned(Lighting.ShadowSun, viewer));
            foreach (var renderer in Renderer.All)
                if (renderer is Figure figure && Stands(figure, figures))
                    figure.DrawShadow(material, projection);
        }
        Gl.ColorMask(true, true, true, true);
        Gl.Disable(EnableCap.Blend);
        Blit.Draw(hard, Target.Of((RenderTexture)Picture), soft);
        Gl.Enable(EnableCap.Blend);
        FadeBorder();
        Gl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// Draws the shadows of a field's static scenery into a separate texture. They are as soft as those that are taken away, or the edges of
    /// these would stay.
    /// </summary>
    /// <param name="isMirrored">Whether the field is seen mirrored, so that its shadows have to fall to the other side.</param>
    internal static void Draw(ModelMesh things, Rect area, bool isMirrored, RenderTexture to)
    {
        var hard = new RenderTexture(to.Width * 2, to.Height * 2, hasDepth: false);
        Begin(hard);
        var shader = material.Shader;
        shader.Use();
        var sun = Lighting.ShadowSun;
        shader.SetMatrix(Projection(area, isMirrored ? sun with { X = -sun.X } : sun));
        shader.SetVectors("_Nodes", Scenery.Resting);
        things.Draw(0, things.Corners);
        Blit.Draw(hard, to, soft);
        hard.Release();
    }

    /// <summary>Draws the painted shadows of things that fade away.</summary>
    static void TakeAway(Rect area, int layers)
    {
        // The border of the picture is seen far beyond it, so nothing may lie there.
        const int border = 4;
        Gl.ColorMask(false, false, true, false);
        Gl.Enable(EnableCap.ScissorTest);
        Gl.Scissor(border, border, Size * 2 - border * 2, Size * 2 - border * 2);
        var shader = material.Shader;
        foreach (var renderer in Renderer.All)
            if (renderer is Scenery { Fading.Count: > 0 } scenery && (layers >> scenery.Object.Layer & 1) != 0)
            {
                shader.Use();
                shader.SetMatrix(Projection(area, Vector3.Up) * scenery.PaintedShadows(Lighting.ShadowSun));
                shader.SetVectors("_Nodes", Scenery.Resting);
                foreach (var (start, count, gone, shadow) in scenery.Fading)
                    if (shadow.Overlaps(area))
                    {
                        shader.SetNumber("_Strength", gone);
                        scenery.Things!.Draw(start, count);
                    }
                shader.SetNumber("_Strength", 1);
            }
        Gl.Disable(EnableCap.ScissorTest);
    }

    static void Begin(RenderTexture picture)
    {
        Target.Of(picture).Clear(ClearMode.Color, Color.Black);
        Batch.Use(Depth.Ignored);
    }

    /// <summary>Figures shown in the UI and figures that have sunk into the ground cast no shadow.</summary>
    static bool Stands(Figure figure, int layers) =>
        figure.ThrowsShadow && (layers >> figure.Object.Layer & 1) != 0 && figure.Place.Position.Y > -.4f;

    /// <summary>Draws a soft disc under each figure, so that it looks grounded even without cast shadows.</summary>
    static void DrawFeet(in Matrix projection, int layers)
    {
        Gl.ColorMask(false, true, false, false);
        var shader = Material.Default.Shader;
        shader.Use();
        Batch.White.Use();
        foreach (var renderer in Renderer.All)
            if (renderer is Figure figure && Stands(figure, layers) && figure.Place.Position.Y < Aloft)
            {
                shader.SetColor(Color.White with { A = 1 - Math.Max(0, figure.Place.Position.Y) / Aloft });
                shader.SetMatrix(projection * Matrix.Of(figure.Standing, Quaternion.Identity, Vector3.One * (.42f * MathF.Abs(figure.Place.WorldScale.Y))));
                disc.Draw();
            }
    }

    /// <summary>The border of the picture is seen far beyond it, so shadows fade towards it.</summary>
    static void FadeBorder()
    {
        Gl.ColorMask(true, true, false, false);
        var shader = Material.Default.Shader;
        shader.Use();
        Batch.White.Use();
        shader.SetColor(Color.White);
        shader.SetMatrix(Matrix.Identity);
        frame.Draw();
    }

    /// <summary>A black frame round the picture, which ends softly inside.</summary>
    static Mesh MakeFrame()
    {
        const float border = .98f, inside = .88f;
        var mesh = new Mesh();
        foreach (var (size, alpha) in ((float, byte)[])[(1, 255), (border, 255), (inside, 0)])
            for (var corner = 0; corner < 4; corner++)
            {
                mesh.Points.Add(new(corner is 0 or 3 ? -size : size, corner < 2 ? -size : size, 0));
                mesh.Colors.Add(new(0, 0, 0, alpha));
            }
        for (var ring = 0; ring < 8; ring += 4)
            for (var corner = 0; corner < 4; corner++)
            {
                var next = (corner + 1) % 4;
                mesh.Triangles.AddRange([ring + corner, ring + next, ring + 4 + next, ring + corner, ring + 4 + next, ring + 4 + corner]);
            }
        mesh.Changed();
        return mesh;
    }

    static Mesh MakeDisc()
    {
        const int corners = 20;
        var mesh = new Mesh();
        mesh.Points.Add(Vector3.Zero);
        mesh.Colors.Add(new(255, 255, 255));
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            mesh.Points.Add(new(sin, 0, cos));
            mesh.Colors.Add(new(255, 255, 255, 0));
            mesh.Triangles.AddRange([0, i + 1, (i + 1) % corners + 1]);
        }
        mesh.Changed();
        return mesh;
    }

    internal static void Reset() => (Area, Middle, Width, hard, picture) = (null, null, UsualWidth, null, null);
}
