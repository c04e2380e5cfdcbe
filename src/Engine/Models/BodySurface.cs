namespace Engine;

/// <summary>The body under the clothes: a lathed profile of radii and heights, slightly flattened from front to back.</summary>
sealed class BodySurface(float[][] profile, float bulk)
{
    public const float Depth = .86f;

    public float[][] Profile => profile;

    /// <summary>The folds of the cloth, once it has been built. What is sewn on it follows them.</summary>
    public Folds? Folds { get; set; }

    /// <summary>How many corners it has all round, once it has been built. What is sewn on it lies on its flat sides.</summary>
    public int Corners { get; set; } = 36;

    public float Radius(float height)
    {
        var i = 0;
        while (i < profile.Length - 2 && height > profile[i + 1][1])
            i++;
        var (low, high) = (profile[i], profile[i + 1]);
        return bulk * Maths.Blend(low[0], high[0], (height - low[1]) / (high[1] - low[1]));
    }

    /// <param name="angle">Degrees from the front.</param>
    /// <param name="height">In hundredths, so that stripes keep their width.</param>
    public Vector3 Point(float angle, float height, float lift)
    {
        const float thick = 1.4f;
        var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
        var radius = Radius(height / 100) * (Folds?.Out(angle, height / 100) ?? Flat(angle));
        lift *= thick;
        return new(sin * (radius + lift), height / 100, cos * (radius * Depth + lift));
    }

    /// <summary>How far a flat side lies within the circle through its corners.</summary>
    float Flat(float angle)
    {
        var half = 180f / Corners;
        return MathF.Cos(half * Maths.ToRadians) / MathF.Cos((Maths.Repeat(angle, 2 * half) - half) * Maths.ToRadians);
    }
}
