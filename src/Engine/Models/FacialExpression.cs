namespace Engine;

/// <summary>A look on a face: the shape of each <see cref="Feature"/>.</summary>
sealed class FacialExpression
{
    public FacialExpression(IEnumerable<Feature> features, DataLine line)
    {
        Blinks = line.Words.Contains("blinks");
        Strength = (int)line.Number("strength", 0);
        Shapes = [.. features.Select(feature =>
        {
            var name = line.Has(feature.Name) ? feature.Name : feature.Name.TrimEnd('L', 'R');
            return line.Has(name) ? new Vector4(line.Number(name, 1), line.Number(name, 1, 1), line.Number(name, 0, 2), line.Number(name, 0, 3)) : new(1, 0, 0, 0);
        })];
    }

    public bool Blinks { get; }

    /// <inheritdoc cref="Feelings"/>
    public int Strength { get; }

    /// <summary>Width, height, tilt in degrees (inner ends down) and rise. Height 0 hides a feature.</summary>
    public Vector4[] Shapes { get; }
}
