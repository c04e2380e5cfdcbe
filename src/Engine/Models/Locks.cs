namespace Engine;

/// <summary>
/// The locks of hair that run along a shape: rounded strips of uneven width with a dark groove between each two. No two of them are
/// equally bright or shiny, so that light breaks up into strands on them.
/// </summary>
/// <param name="count">How many there are on a figure that is seen large. A small one has fewer and softer ones.</param>
/// <param name="depth">How deep a groove is, as a share of the radius.</param>
/// <param name="seed">Tells the locks of one shape from those of another.</param>
sealed class Locks(int count, float depth, float seed, bool isFine)
{
    /// <summary>Where the columns of one lock lie in it. The first one is the groove.</summary>
    readonly float[] places = isFine ? [0, .07f, .28f, .5f, .72f, .93f] : [0, .12f, .5f, .88f];
    readonly int count = isFine ? count : Math.Max(3, count * 3 / 5);

    public int Columns => count * places.Length;

    /// <summary>Where a column runs: from 0 to 1 around the shape.</summary>
    public float Around(int column)
    {
        var (number, piece) = (column / places.Length, column % places.Length);
        return Maths.Blend(Border(number), Border(number + 1), places[piece]);
    }

    /// <summary>How far a column lies from the axis, as a share of the radius.</summary>
    public float Out(int column) => 1 - depth * Groove(column);

    /// <summary>How many degrees farther than the hairline a column reaches on the head: each lock has a tip.</summary>
    public float Tip(int column) => (column % places.Length) switch { 0 => 0, var place => 1 - MathF.Abs(places[place] - .5f) * 1.5f } * (3 + 6 * Chance(column / places.Length % count));

    /// <summary>The colour of a column. Its alpha tells how much of the shape's gloss is left there.</summary>
    public Color Dye(Color color, int column)
    {
        if (Groove(column) is > 0 and var deep)
            return Palette.Deeper(color, isFine ? deep : deep * .7f).WithAlpha(.1f);
        var own = Chance(column / places.Length % count);
        return (color * (.9f + .22f * own)).WithAlpha(.35f + .65f * own);
    }

    /// <summary>How deep the groove in a column is, from 0 to 1. Locks lie together in twos and threes, between deeper ones.</summary>
    float Groove(int column) => column % places.Length > 0 ? 0 : .25f + .75f * Chance(column / places.Length % count + 20);

    float Border(int number) => number == 0 || number == count ? number / (float)count : (number + .7f * (Chance(number + 50) - .5f)) / count;

    float Chance(int number) => ModelBuilder.Chance(seed + number * 1.7f);
}
