namespace ContentBuilder.Sprites;

/// <summary>Finds places for rectangles on as few pages as it can: highest first, in rows.</summary>
static class Packer
{
    public const int PageSize = 2048;
    public const int Gap = 2;

    public readonly record struct Place(int Page, int X, int Y);

    /// <summary>Returns the places in the order of the sizes.</summary>
    public static Place[] Pack(IReadOnlyList<(int Width, int Height)> sizes)
    {
        var places = new Place[sizes.Count];
        var rows = new List<(int Page, int Y, int Height, int Used)>();
        var heights = new List<int>();
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            var (width, height) = (sizes[i].Width + Gap, sizes[i].Height + Gap);
            var row = rows.FindIndex(row => row.Height >= height && row.Used + width <= PageSize + Gap);
            if (row < 0)
            {
                var page = heights.FindIndex(used => used + height <= PageSize + Gap);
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
}
