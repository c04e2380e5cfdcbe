namespace Engine;

/// <summary>The body under the clothes: a lathed profile of radii and heights, slightly flattened from front to back.</summary>
sealed class BodySurface(float[][] profile, float bulk)
{
    public const float Depth = .86f;

    public float[][] Profile => profile;

    /// <summary>The folds of the cloth, once it has been built. What is sewn on it follows them.</summary>
    public Folds? Folds { get; set; }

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
        var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
        var radius = Radius(height / 100) * (Folds?.Out(angle, height / 100) ?? 1);
        lift *= 1.25f * bulk + .15f; // Without this, the layers of clothing on stout bodies would intersect.
        return new(sin * (radius + lift), height / 100, cos * (radius * Depth + lift));
    }
}
