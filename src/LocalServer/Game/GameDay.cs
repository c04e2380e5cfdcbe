namespace Server.Game;

/// <summary>
/// A day on the clock of UTC+8. The game's own days begin some hours after midnight, so the small hours belong to the day before.
/// </summary>
readonly record struct GameDay
{
    /// <summary>How long a day lasts, in seconds.</summary>
    public const long Length = 24 * 60 * 60;

    const int Hour = 60 * 60;
    const int China = 8 * Hour;
    const int DaysPerWeek = 7;

    /// <summary>The first Monday of 1970, in days.</summary>
    const int FirstMonday = 4;

    readonly long number;
    readonly int firstHour;

    /// <summary>The day to which a moment belongs when days begin at this hour.</summary>
    public GameDay(long moment, int firstHour)
    {
        this.firstHour = firstHour;
        number = (moment + China - firstHour * Hour) / Length;
    }

    /// <summary>The day of the calendar, which begins at midnight.</summary>
    public static GameDay OfCalendar(long moment) => new(moment, firstHour: 0);

    public long Start => number * Length - China + firstHour * Hour;

    /// <summary>The date on which the day begins.</summary>
    public DateTime Date => DateTime.UnixEpoch.AddDays(number);

    /// <summary>1 for Monday to 7 for Sunday.</summary>
    public int Weekday => (int)((number - FirstMonday + DaysPerWeek) % DaysPerWeek) + 1;

    /// <summary>Counts the weeks; each begins with its Monday.</summary>
    public int Week => (int)((number - FirstMonday + DaysPerWeek) / DaysPerWeek);

    /// <summary>When the week's Monday began.</summary>
    public long WeekStart => Start - (Weekday - 1) * Length;

    /// <summary>Returns when the latest of some hours of the clock ("9|12|18") has last passed.</summary>
    public static long LatestOf(string hours, long moment)
    {
        var midnight = OfCalendar(moment).Start;
        return hours.Split('|').Select(hour => midnight + int.Parse(hour) * Hour).Max(time => time <= moment ? time : time - Length);
    }
}
