/*
 * Lists nine positions row by row: value / 3 is the row, value % 3 the column.
 */
namespace Engine;

public enum Align
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}
