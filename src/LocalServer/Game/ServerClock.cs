namespace Server.Game;

/// <summary>
/// The server's own clock. It follows the machine's, but when that jumps by weeks, only the part of a week counts: weekday and hour stay
/// right, and the world neither grows old in a moment nor waits for a year until it goes on.
/// </summary>
sealed class ServerClock(Storage storage, TimeProvider machine)
{
    const long Week = 7 * GameDay.Length;

    /// <summary>A player who comes back after a longer time finds that a few days have passed.</summary>
    const long LongestAbsence = 4 * Week;

    /// <summary>How exactly the latest moment is remembered, in seconds.</summary>
    const long Step = 60;

    /// <summary>Whole seconds since 1970.</summary>
    public long Now
    {
        get
        {
            var state = storage.Open("clock", () => []);
            var now = machine.GetUtcNow().ToUnixTimeSeconds() + state["Shift"].Long();
            var last = state["Last"].Long();
            if (last > 0 && (now < last || now > last + LongestAbsence))
            {
                var weeks = (last + (now > last ? GameDay.Length : 0) - now) / Week;
                state.Count("Shift", weeks * Week);
                now += weeks * Week;
            }
            if (Math.Abs(now - last) >= Step)
                state["Last"] = now;
            return now;
        }
    }
}
