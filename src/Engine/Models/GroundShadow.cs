namespace Engine;

/// <summary>
/// A picture of the ground from above, white where a figure's shadow falls. It is drawn anew in each frame, while a ground has
/// asked for it by naming its area.
/// </summary>
public static class GroundShadow
{
    const int Size = 512;

    static readonly Material material = Material.Find("Models/Shadow")!;
    static RenderTexture? picture;

    /// <summary>The part of the ground that it shows, in x and z of the world. None draws nothing.</summary>
    public static Rect? Area { get; set; }

    /// <summary>Its lower left corner is the area's least x and z.</summary>
    public static Texture Picture => picture ??= new(Size, Size);

    /// <summary>From the world along the light down to the ground, then into the picture.</summary>
    static Matrix Projection(Rect area)
    {
        var light = Lighting.ShadowSun;
        return new()
        {
            M00 = 2 / area.Width, M01 = -2 * light.X / light.Y / area.Width, M03 = -2 * area.X / area.Width - 1,
            M11 = -2 * light.Z / light.Y / area.Height, M12 = 2 / area.Height, M13 = -2 * area.Y / area.Height - 1,
            M33 = 1,
        };
    }

    internal static void Draw()
    {
        if (Area is not { } area)
            return;
        var target = Target.Of((RenderTexture)Picture);
        target.Use();
        target.Clear(ClearMode.Color, Color.Black);
        if (!Quality.Shadows)
            return;
        Batch.Use(Depth.Ignored);
        Raylib_cs.Rlgl.DisableBackfaceCulling();
        var projection = Projection(area);
        foreach (var renderer in Renderer.All)
            if (renderer is Figure figure)
                figure.DrawShadow(material, projection);
    }

    internal static void Reset() => (Area, picture) = (null, null);
}
