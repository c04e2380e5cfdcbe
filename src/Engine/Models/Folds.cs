namespace Engine;

/// <summary>
/// The folds of hanging cloth: grooves that begin at a height and grow wider and deeper towards the hem. One side of a groove is steep and
/// in the shade, the other rises gently.
/// </summary>
/// <param name="depth">How deep a groove is at the hem, as a share of the radius.</param>
/// <param name="smooth">How many columns lie between a groove and the middle of the cloth beside it.</param>
sealed class Folds(float depth, int count, float top, float hem, int smooth)
{
    const float Steep = .14f, Gentle = .26f;

    int PerFold => 2 * smooth + 2;

    public int Columns => count * PerFold;

    /// <summary>Where a column runs at this height: from 0 to 1 around the cloth.</summary>
    public float Around(int column, float height)
    {
        var (fold, piece) = (column / PerFold, column % PerFold);
        var (left, middle, right) = Groove(fold, height);
        var place = piece <= smooth ? left * piece / smooth
            : piece == smooth + 1 ? middle
            : right + (1 - right) * (piece - smooth - 2) / smooth;
        return (fold + place) / count;
    }

    /// <summary>How far a column lies from the axis at this height, as a share of the radius.</summary>
    public float Out(int column, float height) => column % PerFold == smooth + 1 ? 1 - depth * Grown(column / PerFold, height) : 1;

    /// <summary>How far the cloth lies from the axis at any angle, as a share of the radius.</summary>
    public float Out(float angle, float height)
    {
        var place = Maths.Repeat(angle / 360, 1) * count;
        var fold = Math.Min((int)place, count - 1);
        var (left, middle, right) = Groove(fold, height);
        place -= fold;
        var into = MathF.Min((place - left) / (middle - left), (right - place) / (right - middle));
        return 1 - depth * Grown(fold, height) * Maths.Clamp01(into);
    }

    /// <summary>How dark the cloth is in a column: darkest in the grooves, whose shade fades towards where they begin.</summary>
    public float Shade(int column, float height) => column % PerFold == smooth + 1 ? MathF.Sqrt(Grown(column / PerFold, height)) : 0;

    /// <summary>Where a groove lies within its fold, from 0 to 1.</summary>
    (float Left, float Middle, float Right) Groove(int fold, float height)
    {
        var (grown, middle) = (MathF.Max(Grown(fold, height), .001f), .5f + .1f * MathF.Sin(fold * 2.4f));
        return (middle - Steep * grown, middle, middle + Gentle * grown);
    }

    /// <summary>Every second fold begins lower.</summary>
    float Grown(int fold, float height)
    {
        var down = Math.Clamp((top - height) / (top - hem), 0, 1);
        return fold % 2 == 0 ? down : MathF.Max(0, 1.6f * down - .6f);
    }
}
