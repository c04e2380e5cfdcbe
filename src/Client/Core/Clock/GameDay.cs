namespace GameClient;

/// <summary>
/// A day of the game. It begins at the hour "DaytimeLine" on the clock of UTC+8, so the small hours belong to the day before.
/// </summary>
public readonly record struct GameDay
{
    /// <summary>How long a day lasts, in seconds.</summary>
    public const int Length = 24 * 60 * 60;

    const int DaysPerWeek = 7;

    /// <summary>The first Monday of 1970, in days.</summary>
    const int FirstMonday = 4;

    /// <summary>The day to which a moment belongs.</summary>
    public GameDay(long moment)
    {
        var hours = Client.System.DaytimeLineHour;
        Date = moment.ToDateTime().AddHours(-hours).Date;
        Start = Date.AddHours(hours).ToTimeStamp();
    }

    public long Start { get; }

    /// <summary>The first moment of the next day.</summary>
    public long End => Start + Length;

    /// <summary>The date on which the day begins.</summary>
    public DateTime Date { get; }

    /// <summary>1 for Monday to 7 for Sunday.</summary>
    public int Weekday => Date.GetDayOfWeek();

    /// <summary>Counts the weeks; each begins with its Monday.</summary>
    public int Week => ((Date - DateTime.UnixEpoch).Days - FirstMonday + DaysPerWeek) / DaysPerWeek;
}
