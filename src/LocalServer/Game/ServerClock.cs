namespace Server.Game;

/// <summary>
/// The server's own clock. It follows the machine's, back too when that was ahead. When the date is hardly possible, only weekday and hour
/// count: the world neither grows old in a moment nor waits for a year until it goes on.
/// </summary>
sealed class ServerClock(Storage storage, TimeProvider machine)
{
    const long Week = 7 * GameDay.Length;

    /// <summary>After a longer one, some days pass at first, some weeks at the next visit, and the rest at the third if the machine still says so.</summary>
    const long LongestAbsence = 8 * Week;

    /// <summary>Visits lie further apart than this.</summary>
    const long Pause = 6 * 60 * 60;

    /// <summary>How exactly the latest moment is remembered, in seconds.</summary>
    const long Step = 60;

    /// <summary>Whole seconds since 1970.</summary>
    public long Now
    {
        get
        {
            var state = storage.Open("clock", () => []);
            var time = machine.GetUtcNow().ToUnixTimeSeconds();
            var (last, shift) = (state["Last"].Long(), state["Shift"].Long());
            if (last == 0)
                state["Last"] = last = time;

            // A leap of more than a week may turn out to be a mistake.
            var sure = state["BeforeLeap"]?.Long() ?? last;
            var earliest = Math.Min(last, sure) - Week - GameDay.Length;
            if (!IsLikely(time + shift) || shift != 0 && IsLikely(time))
                state["Shift"] = shift = Shift(time, shift, last, earliest, isConfirmed: last > sure + LongestAbsence);

            var now = time + shift;
            if (now > last + Week && (sure == last || sure < last - 2 * LongestAbsence))
                state["BeforeLeap"] = last;
            if (now >= last + Step)
                state["Last"] = now;
            return now;

            bool IsLikely(long moment) => moment >= earliest && moment <= last + Pause;
        }
    }

    /// <summary>Returns how far the server's clock is ahead of the machine's from now on: whole weeks, in seconds.</summary>
    static long Shift(long time, long before, long last, long earliest, bool isConfirmed)
    {
        if (time >= earliest && time <= last + LongestAbsence)
            return 0;
        if (time + before > last && time + before <= last + LongestAbsence)
            return before > 0 ? before : isConfirmed ? 0 : Math.Min(0, before + LongestAbsence);
        return (last + (time > last ? GameDay.Length : 0) - time) / Week * Week;
    }
}
