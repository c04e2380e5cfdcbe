/*
 * Maps the members of ColorEnum to colours in one switch; both spellings of grey give the same
 * colour, and cyan and magenta are mixed from red, green and blue parts.
 */
namespace GameClient;

public static class ColorEx
{
    /// <summary>Returns transparent for an unknown value.</summary>
    public static Color GetColorByEnum(this ColorEnum color) => color switch
    {
        ColorEnum.Black => Color.Black,
        ColorEnum.Blue => Color.Blue,
        ColorEnum.Cyan => new(0, 1, 1),
        ColorEnum.Gray or ColorEnum.Grey => Color.Grey,
        ColorEnum.Green => Color.Green,
        ColorEnum.Magenta => new(1, 0, 1),
        ColorEnum.Red => Color.Red,
        ColorEnum.White => Color.White,
        ColorEnum.Yellow => Color.Yellow,
        _ => Color.Clear,
    };
}
