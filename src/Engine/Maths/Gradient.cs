/*
 * Blends colours and alphas from two separate lists, whose keys callers must keep in order. At
 * looks in both lists for the keys around t, and alpha keys replace the alpha that the colours
 * gave. Without colour keys it starts from white.
 */
namespace Engine;

/// <summary>
/// A colour gradient over 0 to 1 with separate colour and alpha keys. Without alpha keys the colours' alpha is used.
/// </summary>
public sealed class Gradient
{
    public List<(float At, Color Color)> Colors { get; } = [];
    public List<(float At, float Alpha)> Alphas { get; } = [];

    public Color At(float t)
    {
        var color = Color.White;
        if (Colors.Count > 0)
        {
            var next = 0;
            while (next < Colors.Count && Colors[next].At <= t)
                next++;
            // Before the first key or after the last, both are the same key and Part gives 0.
            var (a, b) = (Colors[Math.Max(next - 1, 0)], Colors[Math.Min(next, Colors.Count - 1)]);
            color = Maths.Blend(a.Color, b.Color, Part(a.At, b.At, t));
        }
        if (Alphas.Count > 0)
        {
            var next = 0;
            while (next < Alphas.Count && Alphas[next].At <= t)
                next++;
            var (a, b) = (Alphas[Math.Max(next - 1, 0)], Alphas[Math.Min(next, Alphas.Count - 1)]);
            color.A = Maths.Blend(a.Alpha, b.Alpha, Part(a.At, b.At, t));
        }
        return color;
    }

    static float Part(float from, float to, float t) => to > from ? (t - from) / (to - from) : 0;
}
