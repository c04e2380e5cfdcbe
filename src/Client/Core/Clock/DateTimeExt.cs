using System.Text;

namespace GameClient;

/// <summary>
/// Game time: whole seconds since 1970, read on the clock of UTC+8 wherever the player is. Dates made here have no time zone.
/// </summary>
public static class DateTimeExt
{
    const int Minute = 60, Hour = 60 * Minute;

    public static readonly DateTime BaseDataTime = new(1970, 1, 1, 8, 0, 0);

    public static DateTime ToDateTime(this long timeStamp) => BaseDataTime.AddTicks(timeStamp * TimeSpan.TicksPerSecond);
    public static long ToTimeStamp(this DateTime dateTime) => (dateTime - BaseDataTime).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Returns the seconds from a timestamp to the server's current time.</summary>
    public static long GetTimeSpan(long timeStamp) => Client.System.NowTimeStamp - timeStamp;

    /// <summary>1 for Monday to 7 for Sunday.</summary>
    public static int GetDayOfWeek(this DateTime dateTime) => dateTime.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)dateTime.DayOfWeek;

    /// <summary>The midnight (UTC+8) before a moment.</summary>
    public static long GetDayStart(long timestamp) => timestamp.ToDateTime().Date.ToTimeStamp();

    /// <summary>Returns today's timestamp for a time such as "20:30".</summary>
    public static long GetTimestampFromString(string timeString)
    {
        if (timeString.Split(':') is not [var hours, var minutes, ..])
            throw new FormatException($"\"{timeString}\" is no time of day");
        return GetDayStart(Client.System.NowTimeStamp) + int.Parse(hours) * Hour + int.Parse(minutes) * Minute;
    }

    /// <summary>Days, hours, minutes, seconds.</summary>
    public static int[] toDayHourMinSce(long sceonds) =>
        [(int)(sceonds / GameDay.Length), (int)(sceonds % GameDay.Length / Hour), (int)(sceonds % Hour / Minute), (int)(sceonds % Minute)];

    /// <summary>"1天2小时3分钟4秒" without the parts that are 0.</summary>
    public static string toDayHourMinSceStr(long sceonds)
    {
        var text = new StringBuilder();
        var parts = toDayHourMinSce(sceonds);
        for (var i = 0; i < parts.Length; i++)
            if (parts[i] > 0)
                text.Append(parts[i]).Append(i switch { 0 => "天", 1 => "小时", 2 => "分钟", _ => "秒" });
        return text.ToString();
    }
}
