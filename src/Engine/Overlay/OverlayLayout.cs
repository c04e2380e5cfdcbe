namespace Engine;

/// <summary>
/// Lays out items in a column or row. Later items are not known yet, so flexible spaces take their size from the previous frame.
/// </summary>
sealed class OverlayLayout
{
    const float Gap = 4;

    struct Group
    {
        public Rect Area;
        public bool IsRow;
        public float Used, Across, Spaces;
        public int Number;
    }

    readonly List<Group> open = [];
    readonly List<(float Used, float Spaces)> before = [];
    int number;

    public int Depth => open.Count;

    /// <summary>The group's width, or the remaining width in a row.</summary>
    public float Width => open[^1] is { IsRow: true } row ? row.Area.Width - row.Used : open[^1].Area.Width;
    public bool InRow => open[^1].IsRow;

    public void BeginFrame() => number = 0;

    public void Begin(Rect area) => Begin(area, false);

    public void BeginRow()
    {
        var column = open[^1];
        Begin(column.Area with { Y = column.Area.Y + column.Used, Height = column.Area.Height - column.Used }, true);
    }

    void Begin(Rect area, bool isRow)
    {
        if (before.Count == number)
            before.Add(default);
        open.Add(new Group { Area = area, IsRow = isRow, Number = number++ });
    }

    /// <summary>Closes groups down to this depth, including those that the caller left open.</summary>
    public void EndTo(int depth)
    {
        while (open.Count > depth)
        {
            var group = open[^1];
            open.RemoveAt(open.Count - 1);
            before[group.Number] = (group.Used, group.Spaces);
            if (group.IsRow && open.Count > 0)
                Next(new(0, group.Across));
        }
    }

    /// <summary>Returns the rectangle for the next item. In a column it has the column's full width.</summary>
    public Rect Next(Vector2 size)
    {
        var group = open[^1];
        var (area, used) = (group.Area, group.Used + group.Spaces * SpaceOf(group));
        var place = group.IsRow
            ? new Rect(area.X + used, area.Y, size.X, size.Y)
            : new Rect(area.X, area.Y + used, area.Width, size.Y);
        group.Used += (group.IsRow ? size.X : size.Y) + Gap;
        group.Across = MathF.Max(group.Across, group.IsRow ? size.Y : size.X);
        open[^1] = group;
        return place;
    }

    public void Space() => open[^1] = open[^1] with { Spaces = open[^1].Spaces + 1 };

    float SpaceOf(in Group group)
    {
        var (used, spaces) = before[group.Number];
        return spaces == 0 ? 0 : MathF.Max(0, (group.IsRow ? group.Area.Width : group.Area.Height) - used + Gap) / spaces;
    }
}
