using System.Globalization;

namespace GameClient;

/// <summary>How ladders and boards write their numbers.</summary>
static class PvpText
{
    public static string Green(object value) => $"{UIData.StrColorDarkGreen}{value}{UIData.StrColorEnd}";

    public static string Grouped(double value) => value.ToString("#,0", CultureInfo.InvariantCulture);
}
