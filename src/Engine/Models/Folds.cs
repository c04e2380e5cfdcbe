namespace Engine;

/// <summary>
/// The folds of hanging cloth: grooves that begin at a height and grow wider and deeper towards the hem. One side of a groove is steep and
/// in the shade, the other rises gently.
/// </summary>
/// <param name="depth">How deep a groove is at the hem, as a share of the radius.</param>
/// <param name="smooth">How many columns lie between a groove and the middle of the cloth beside it.</param>
sealed class Folds(float depth, int count, float top, float hem, int smooth)
{
    const float Steep = .14f, Gentle = .26f, Shade = .85f, HalfShade = .3f;

    int PerFold => 2 * smooth + 2;

    public int Columns => count * PerFold;

    /// <summary>Where a column runs at this height: from 0 to 1 around the cloth.</summary>
    public float Around(int column, float height)
    {
        var (fold, piece) = (column / PerFold, column % PerFold);
        var (grown, middle) = (Grown(fold, height), .5f + .1f * MathF.Sin(fold * 2.4f));
        float left = middle - Steep * grown, right = middle + Gentle * grown;
        var place = piece <= smooth ? left * piece / smooth
            : piece == smooth + 1 ? middle
            : right + (1 - right) * (piece - smooth - 2) / smooth;
        return (fold + place) / count;
    }

    /// <summary>How far a column lies from the axis at this height, as a share of the radius.</summary>
    public float Out(int column, float height) => column % PerFold == smooth + 1 ? 1 - depth * Grown(column / PerFold, height) : 1;

    /// <summary>The colour of the cloth between this column and the next.</summary>
    public Color Shaded(Color color, int column) => (column % PerFold - smooth) switch
    {
        0 => Palette.Deeper(color, Shade),
        1 => Palette.Deeper(color, HalfShade),
        _ => color,
    };

    /// <summary>Every second fold begins lower.</summary>
    float Grown(int fold, float height)
    {
        var down = Math.Clamp((top - height) / (top - hem), 0, 1);
        return fold % 2 == 0 ? down : MathF.Max(0, 1.6f * down - .6f);
    }
}
