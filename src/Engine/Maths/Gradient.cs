namespace Engine;

/// <summary>A colour over 0 to 1, with keys of their own for colour and alpha.</summary>
public sealed class Gradient
{
    public List<(float At, Color Color)> Colors { get; } = [];
    public List<(float At, float Alpha)> Alphas { get; } = [];

    public Color At(float t) => throw new NotImplementedException();
}
