namespace Engine;

/// <summary>The round head on which faces, hair and hats lie. Angles are degrees; 0,0 is the middle of the face.</summary>
static class HeadSurface
{
    public static readonly Vector3 Middle = new(0, 1.075f, 0);

    /// <summary>The head's radius, leaving aside that it is not quite round.</summary>
    public const float Radius = .3f;

    static readonly Vector3 axes = new(.318f, .292f, .30f);

    public static Vector3 Point(float yaw, float pitch, float lift)
    {
        var (sinYaw, cosYaw) = MathF.SinCos(yaw * Maths.ToRadians);
        var (sinPitch, cosPitch) = MathF.SinCos(pitch * Maths.ToRadians);
        var way = new Vector3(sinYaw * cosPitch, sinPitch, cosYaw * cosPitch);

        var chin = way.Y < 0 ? 1 - .12f * MathF.Pow(-way.Y, 2.6f) : 1;
        var nearCheek = (pitch + 20) / 20;
        var cheek = 1 + .05f * MathF.Exp(-nearCheek * nearCheek);
        var jaw = way.Y < 0 ? 1 - way.Y * (1 + way.Z) * .11f : 1; // In front, the head ends in a small chin.
        var point = Vector3.Scale(way, new Vector3(axes.X * chin * cheek, axes.Y * jaw, axes.Z * chin));
        if (way.Z > 0)
            point.Z *= 1 - .05f * way.Z;
        return Middle + point + way * lift;
    }

    /// <summary>Yaw and pitch of a point near the head.</summary>
    public static (float Yaw, float Pitch) AnglesOf(Vector3 point)
    {
        var from = point - Middle;
        var way = new Vector3(from.X / axes.X, from.Y / axes.Y, from.Z / axes.Z).Normalized;
        return (MathF.Atan2(way.X, way.Z) / Maths.ToRadians, MathF.Asin(Math.Clamp(way.Y, -1, 1)) / Maths.ToRadians);
    }
}
