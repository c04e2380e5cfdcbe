/*
 * Puts a text between an opening tag of UIData and the common closing tag. The text is formatted
 * by string interpolation, so null gives an empty pair of tags. Tags already within it stay as
 * they are, which lets one colour nest in another.
 */
namespace GameClient;

/// <summary>Wraps a part of a rich text in one of the common colour tags.</summary>
static class Colored
{
    public static string Red(object? text) => $"{UIData.StrColorRed}{text}{UIData.StrColorEnd}";
    public static string DarkRed(object? text) => $"{UIData.StrColorDarkRed}{text}{UIData.StrColorEnd}";
    public static string LightRed(object? text) => $"{UIData.StrColorLightRed}{text}{UIData.StrColorEnd}";
    public static string Orange(object? text) => $"{UIData.StrColorOrange}{text}{UIData.StrColorEnd}";
    public static string Green(object? text) => $"{UIData.StrColorGreen}{text}{UIData.StrColorEnd}";
    public static string DarkGreen(object? text) => $"{UIData.StrColorDarkGreen}{text}{UIData.StrColorEnd}";
    public static string SkyBlue(object? text) => $"{UIData.StrColorSkyBlue}{text}{UIData.StrColorEnd}";
    public static string White(object? text) => $"{UIData.StrColorWhite}{text}{UIData.StrColorEnd}";
}
