/*
 * Places children row by row in equal cells, one axis per pass. The horizontal pass runs first, so
 * the width is settled before the vertical one counts rows. Both passes take the column count from
 * ColumnsFor, which keeps each child's row and column consistent.
 */
namespace Engine;

/// <summary>Places its children in cells of one size.</summary>
public class Grid : LayoutGroup
{
    Vector2 cell = new(100, 100), spacing;
    int columns, rows;

    public Vector2 Cell { get => cell; set => Change(ref cell, value); }
    public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>0 fits as many as there is room for.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }
    public int Rows { get => rows; set => Change(ref rows, value); }

    private protected override float ContentSize(bool vertical)
    {
        var count = CountChildren();
        // With neither count set, the wanted width is that of all children in one row, as columns
        // derived from the present width would make it depend on itself.
        return Length(vertical ? Lines(count, ColumnsFor(count)) : columns > 0 || rows > 0 ? ColumnsFor(count) : count, vertical);
    }

    private protected override void PlaceContent(bool vertical)
    {
        var children = FindChildren();
        var across = ColumnsFor(children.Count);
        var start = Start(Length(vertical ? Lines(children.Count, across) : Math.Min(across, children.Count), vertical), vertical);
        for (var i = 0; i < children.Count; i++)
        {
            // With 3 columns, child 5 goes to row 5 / 3 = 1 and column 5 % 3 = 2.
            if (vertical)
                Set(children[i], start + i / across * (cell.Y + spacing.Y), cell.Y, true);
            else
                Set(children[i], start + i % across * (cell.X + spacing.X), cell.X, false);
        }
    }

    /// <summary>
    /// A set column count wins over rows. Otherwise a room of 320 with cells of 100 and spacing 10
    /// gives 330.01 / 110, so 3 columns; the .01 absorbs rounding errors.
    /// </summary>
    int ColumnsFor(int count) =>
        columns > 0 ? columns :
        rows > 0 ? Math.Max(Lines(count, rows), 1) :
        Math.Max((int)((Room(vertical: false) + spacing.X + .01f) / Math.Max(cell.X + spacing.X, 1)), 1);

    float Length(int cells, bool vertical) =>
        cells == 0 ? 0 : vertical ? cells * (cell.Y + spacing.Y) - spacing.Y : cells * (cell.X + spacing.X) - spacing.X;

    /// <summary>
    /// Rounds up: 7 children at 3 per line need 9 / 3 = 3 lines.
    /// </summary>
    static int Lines(int count, int perLine) => (count + perLine - 1) / perLine;
}
