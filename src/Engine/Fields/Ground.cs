using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The ground of a <see cref="Field"/>. Its texture is painted once, when it is first seen.</summary>
sealed class Ground : Renderer
{
    /// <summary>Where the mist begins at the nearest. From one court of a ring the next one is seen clearly, with all who wait there.</summary>
    const float NearestMist = 24, NearestInRing = 32;
    const float MistDepth = 12;

    static readonly Shader usual = Shader.Find("Fields/Ground")!;

    /// <summary>Draws the ground while it has its own colours and no light lies on it or runs through it, which is most of the time.</summary>
    static readonly Shader calm = usual.With(new(usual), "_Pulse", "_Backlight", "_Glow");

    // Solid models hide much of the ground, so they are drawn before it, and those that are translucent after it.
    readonly Material material = new(usual) { Queue = Material.AfterSolid - 2 };
    readonly Vector4[] world = new Vector4[3];

    /// <summary>The list in the vertex shader.</summary>
    readonly Vector4[] gone = new Vector4[24];
    int goneCount;
    FieldArea[] areas;
    Mesh land;
    float nearestMist, clearBehind;

    /// <summary>Forgets which shadows were taken away.</summary>
    public void KeepShadows()
    {
        Array.Clear(gone);
        goneCount = 0;
    }

    /// <summary>Takes away the painted shadow round a place, unless <see cref="GroundShadow"/> does so more finely because it is near.</summary>
    public void TakeShadow(Vector3 middle, float reach, float share)
    {
        var isNear = GroundShadow.Area is { } near && middle.X - reach > near.X && middle.X + reach < near.Right && middle.Z - reach > near.Y && middle.Z + reach < near.Top;
        if (!isNear && goneCount < gone.Length)
            gone[goneCount++] = new(middle.X, middle.Z, reach, share);
    }

    public void Show(FieldArea[] areas, float ring, float clearBehind)
    {
        (this.areas, this.clearBehind) = (areas, clearBehind);
        nearestMist = ring > 0 && !App.Television ? NearestInRing : NearestMist;
        land = Land.Build(ring);
        material.Set("_Shown", Of(Land.Bounds(ring)));
        SharedMaterials = [material];
    }

    internal static Vector4 Of(Rect area) => new(area.X, area.Y, area.Width, area.Height);

    protected internal override void OnLateFrame()
    {
        var camera = Camera.Main;
        if (!camera)
            return;
        var (eye, forward) = (camera.Place.Position, camera.Place.Forward);
        var seen = GroundShadow.Middle ?? eye - forward * ((eye.Y - Place.Position.Y) / MathF.Min(forward.Y, -.2f));
        // The mist begins behind the fight, also when the camera has drawn back.
        var clear = MathF.Max(nearestMist, (seen - eye).Length + clearBehind);
        Lighting.MistRange = (clear, clear + MistDepth);

        GroundShadow.Area = ShadowedPart(camera, GroundShadow.Middle ?? WithForeground(camera, seen));
    }

    /// <summary>Moves the middle of the shadowed ground nearer, until it reaches down to the picture's lower edge.</summary>
    Vector3 WithForeground(Camera camera, Vector3 middle)
    {
        const float room = 1.2f, level = -.05f;
        var ray = camera.ScreenRay(new(App.Width / 2f, 0));
        var way = middle - (ray.Origin + ray.Direction * ((Place.Position.Y - ray.Origin.Y) / MathF.Min(ray.Direction.Y, level)));
        var missing = way.Length + room - GroundShadow.Width / 2;
        return missing > 0 ? middle - way.Normalized * missing : middle;
    }

    /// <summary>
    /// The part of the shadowed ground that the camera sees, so that shadows are the finer the nearer they are seen. It grows and moves
    /// by whole steps, or the edges of shadows would shimmer when the camera moves.
    /// </summary>
    Rect ShadowedPart(Camera camera, Vector3 middle)
    {
        const float step = 1, horizon = -.05f;
        var half = GroundShadow.Width / 2;
        var (left, right, near, far) = (middle.X + half, middle.X - half, middle.Z + half, middle.Z - half);
        for (var corner = 0; corner < 4; corner++)
        {
            var ray = camera.ScreenRay(new(App.Width * (corner & 1), App.Height * (corner >> 1)));
            var at = ray.Origin + ray.Direction * ((Place.Position.Y - ray.Origin.Y) / MathF.Min(ray.Direction.Y, horizon));
            (left, right) = (MathF.Min(left, at.X), MathF.Max(right, at.X));
            (near, far) = (MathF.Min(near, at.Z), MathF.Max(far, at.Z));
        }
        (left, right) = Part(left, right, middle.X);
        (near, far) = Part(near, far, middle.Z);
        return new(left, near, MathF.Max(right - left, step), MathF.Max(far - near, step));

        // What isn't seen on one side is given to the other, where the shadow of a giant would end in a straight line.
        (float Low, float High) Part(float low, float high, float middle)
        {
            var (first, last) = (MathF.Max(low, middle - half), MathF.Min(high, middle + half));
            (first, last) = (MathF.Max(low, last - 2 * half), MathF.Min(high, first + 2 * half));
            return (MathF.Floor(first / step) * step, MathF.Ceiling(last / step) * step);
        }
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        if (!on)
            GroundShadow.Area = null;
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        foreach (var area in areas)
            area.Paint();
        batch.Add(this);
    }

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        if (GroundShadow.Area is { } shadowed)
            material.Set("_Shadowed", Of(shadowed));
        material.Set("_Shadows", GroundShadow.Picture);
        material.Set("_Casts", Quality.Shadows ? 1 : 0);

        var isCalm = material.GetVector("_Pulse") is { X: 0, Y: 0, Z: 0 } && material.GetVector("_Backlight").W == 0 && material.GetVector("_Glow").W == 0;
        var shader = isCalm ? calm : usual;
        shader.Use();
        Batch.Use(Depth.Written);
        Gl.Disable(EnableCap.Blend);
        foreach (var area in areas)
        {
            var m = Place.LocalToWorld * Matrix.Of(area.Middle, Quaternion.FromAngles(0, area.Yaw, 0), Vector3.One);
            if (!IsSeen(viewProjection * m))
                continue;
            world[0] = new(m.M00, m.M01, m.M02, m.M03);
            world[1] = new(m.M10, m.M11, m.M12, m.M13);
            world[2] = new(m.M20, m.M21, m.M22, m.M23);
            area.Painting.Use();
            material.Apply(shader);
            Lighting.Apply(shader, camera, target);
            shader.SetMatrix(viewProjection);
            shader.SetVectors("_Gone", gone);
            shader.SetVectors("_World", world);
            land.Draw();
        }
        Gl.Enable(EnableCap.Blend);
    }

    /// <summary>Whether an area's land may be in the picture: not all of it lies behind the viewer or beside the picture.</summary>
    bool IsSeen(in Matrix toPicture)
    {
        var (behind, left, right) = (true, true, true);
        foreach (var point in land.Points)
        {
            var across = toPicture.M00 * point.X + toPicture.M02 * point.Z + toPicture.M03;
            var ahead = toPicture.M30 * point.X + toPicture.M32 * point.Z + toPicture.M33;
            behind &= ahead < 0;
            left &= across < -ahead;
            right &= across > ahead;
        }
        return !(behind || left || right);
    }
}
