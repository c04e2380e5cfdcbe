namespace Game;

/// <summary>
/// Where each side of a fight between a team and a wave stands in a wide picture: two above one another, one behind the gap between them, and again two, like the
/// pips of a five. So all are seen whole on little of the picture's width, and the view comes near.
/// </summary>
static class Pips
{
    /// <summary>How far one column stands behind the one before, and how much farther back the near row stands than the far one.</summary>
    const float Column = .95f, Slant = .4f;

    /// <returns>The way from the foremost place, into depth and behind it.</returns>
    /// <param name="row">How far the outer rows lie from the middle one.</param>
    public static Vector2 Of(int place, int count, float row)
    {
        if (count < 2)
            return default;
        var pairs = Pairs(count);
        if (place >= 2 * pairs)
            return new(0, (1 + 2 * (place - 2 * pairs)) * Column + Slant / 2);
        return place % 2 == 0 ? new(-row, place * Column) : new(row, (place - 1) * Column + Slant); // The first is the far one.
    }

    /// <summary>The order in which the tallest are given places: first those behind all others, from the back to the front, and last those nearest to the viewer.</summary>
    public static IEnumerable<int> ForTall(int count)
    {
        var outer = 2 * Pairs(count);
        return Enumerable.Range(0, count).OrderBy(place => place >= outer ? 1 : place % 2 * 2).ThenByDescending(static place => place);
    }

    static int Pairs(int count) => (count + 2) / 3;
}
