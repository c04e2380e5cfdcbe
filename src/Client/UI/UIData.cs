/*
 * Supplies colours in three forms: Color with channels from 0 to 1, Color32 with channels from 0
 * to 255, and opening tags for rich text, which StrColorEnd closes. ColorText builds such a tag
 * for other colours and gets the digits of a Color32 from Get16Color. The lookups by grade, item
 * type and server state have a default arm, so an unlisted value gets black, the coin or the green
 * dot instead of failing.
 */
namespace GameClient;

/// <summary>Shared colours, and helpers that colour text with tags or with codes in brackets.</summary>
public static partial class UIData
{
    /// <summary>The prefix of the sprite names of rune stone frames; the grade is appended.</summary>
    public const string RuneStoneFrameName = "Frame_FG_RuneStone_";

    public const string RedCornerName = "Icon_UI_Corner_UpperRight_Red";
    public const string BlueCornerName = "Icon_UI_Corner_UpperRight_Blue";
    /// <summary>
    /// A constant, unlike the other tags, so it can also stand where the language demands one, such
    /// as a default argument.
    /// </summary>
    public const string StrColorWhite = "<color=\"#FFFFFF\">";

    public static readonly Color BlueFont1 = new(.2f, .38f, .48f);
    public static readonly Color BlueFont4 = new(.08f, .3f, .47f);
    public static readonly Color Red1 = new(.67f, .19f, .18f);
    public static readonly Color White = Color.White;

    public static string StrColorEnd => "</color>";
    public static string StrColorBisque => "<color=\"#FFE4C4\">";
    public static string StrColorRed => "<color=\"#FF0000\">";
    public static string StrColorGreen => "<color=\"#00FF00\">";
    public static string StrColorOrange => "<color=\"#FF5000\">";
    public static string StrColorGray => "<color=\"#707070\">";
    public static string StrColorSkyBlue => "<color=\"#00FFFF\">";
    public static string StrColorBrown => "<color=\"#4D3325\">";
    public static string StrColorLightBrown => "<color=\"#A97B52\">";
    public static string StrColorDarkRed => "<color=\"#E84138\">";
    public static string StrColorDarkGreen => "<color=\"#00680F\">";
    public static string StrColorBrightGreen => "<color=\"#359040\">";
    /// <summary>
    /// Has eight digits; the last two are the alpha, here opaque.
    /// </summary>
    public static string StrColorDiamondRed => "<color=\"#D24B5AFF\">";
    public static string StrColorDkBrown => "<color=\"#7C3F13\">";
    public static string StrColorDkGreen => "<color=\"#005B22\">";
    public static string StrColorDkPurple => "<color=\"#B800F9\">";
    public static string StrColorDkBlue => "<color=\"#29566E\">";
    public static string StrColorLightGreen => "<color=\"#5DC40D\">";
    public static string StrColorLightBlue => "<color=\"#00B5FF\">";
    public static string StrColorLightRed => "<color=\"#FF7252\">";

    /// <summary>
    /// Darker than StrColorGray: .2 is 51 of 255, or 33 in hexadecimal, against 70 there.
    /// </summary>
    public static Color Gray => new(.2f, .2f, .2f);
    public static Color GrayAlpha => new(.2f, .2f, .2f, .5f);

    public static Color32 GreyForPlus => new(254, 244, 235);
    public static Color32 BisqueForPlus => new(255, 228, 196);
    public static Color32 CyanForLight => new(0, 255, 255);
    public static Color32 BisqueForLight => new(255, 194, 36);
    public static Color32 DarkRedForText => new(184, 91, 66);
    /// <summary>
    /// The shade of StrColorBrown: 4D, 33, 25 in hexadecimal are 77, 51, 37. ComDarkGreen, ComGreen
    /// and ComDarkRed match StrColorDarkGreen, StrColorGreen and StrColorDarkRed in the same way,
    /// so a change to one side does not reach the other.
    /// </summary>
    public static Color32 ComBrown => new(77, 51, 37);
    public static Color32 ComLightBrown => new(197, 180, 155);
    public static Color32 ComDarkGreen => new(0, 104, 15);
    public static Color32 ComLightGreen => new(141, 255, 49);
    public static Color32 ComGreen => new(0, 255, 0);
    public static Color32 ComDarkRed => new(232, 65, 56);

    /// <summary>
    /// Grades run from 1 to 6. In parts of 255, grade 4 is 255, 135, 255 and grade 5 is 255, 190,
    /// 115.
    /// </summary>
    public static Color GradeColor(int rating) => rating switch
    {
        1 => Color.Grey,
        2 => Color.Green,
        3 => Color.Blue,
        4 => new(1, 135 / 255f, 1),
        5 => new(1, 190 / 255f, 115 / 255f),
        6 => Color.Red,
        _ => Color.Black,
    };

    /// <summary>The sprite of a currency.</summary>
    public static string GetIconName(ItemType type) => type switch
    {
        ItemType.Gem => "Icon_UI_Diamond",
        ItemType.Score => "Icon_UI_Score",
        ItemType.TalentLock => "Icon_UI_Talent_Lock",
        ItemType.SoulStuff => "Icon_UI_SoulStonePowder",
        _ => "Icon_UI_Coin",
    };

    /// <summary>The sprite of the dot beside a server's name.</summary>
    public static string GetServerStateTag(ServerState state) => state switch
    {
        ServerState.Full => "Icon_UI_Point_Red",
        ServerState.Repairing => "Icon_UI_Point_Grey",
        _ => "Icon_UI_Point_Green",
    };

    /// <summary>
    /// Takes the digits without '#', which is added here, and does not check them.
    /// </summary>
    public static string ColorText(string text, string hex) => $"<color=\"#{hex}\">{text}{StrColorEnd}";
    /// <summary>
    /// The alpha is dropped: 77, 51, 37 gives "4D3325" at any opacity.
    /// </summary>
    public static string ColorText(string text, Color32 color) => ColorText(text, Get16Color(color));

    /// <summary>"RRGGBB".</summary>
    public static string Get16Color(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}";
}
