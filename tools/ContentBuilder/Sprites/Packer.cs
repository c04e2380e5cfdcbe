namespace ContentBuilder.Sprites;

/// <summary>Packs rectangles onto as few pages as possible, in rows, tallest first.</summary>
static class Packer
{
    public const int PageSize = 2048;
    public readonly record struct Place(int Page, int X, int Y);

    /// <summary>Returns the places in the order of the sizes.</summary>
    /// <param name="step">
    /// Positions are multiples of it, and gaps as wide at least: no rectangle then bleeds into another in a mipmap whose pixels are as
    /// large as the step.
    /// </param>
    public static Place[] Pack(IReadOnlyList<(int Width, int Height)> sizes, int step)
    {
        var places = new Place[sizes.Count];
        var rows = new List<(int Page, int Y, int Height, int Used)>();
        var heights = new List<int>();
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            var (width, height) = (ToStep(sizes[i].Width + step, step), ToStep(sizes[i].Height + step, step));
            var row = rows.FindIndex(row => row.Height >= height && row.Used + sizes[i].Width <= PageSize);
            if (row < 0)
            {
                var page = heights.FindIndex(used => used + sizes[i].Height <= PageSize);
                if (page < 0)
                {
                    page = heights.Count;
                    heights.Add(0);
                }
                row = rows.Count;
                rows.Add((page, heights[page], height, 0));
                heights[page] += height;
            }
            places[i] = new(rows[row].Page, rows[row].Used, rows[row].Y);
            rows[row] = rows[row] with { Used = rows[row].Used + width };
        }
        return places;
    }

    public static int ToStep(int length, int step) => (length + step - 1) / step * step;
}
