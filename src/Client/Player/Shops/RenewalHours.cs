namespace GameClient;

/// <summary>The hours of the day, in rising order, at which a shop gets new goods.</summary>
static class RenewalHours
{
    /// <summary>By how many seconds the game's clock may lag behind the server's, which tells the time of the stock.</summary>
    const int Lag = 60;

    /// <summary>
    /// Whether one of the hours has passed since the stock was made. A stock of unknown age is always due, and so is one from the future,
    /// which a clock that was ahead has made.
    /// </summary>
    public static bool IsDue(List<int> hours, long lastTime)
    {
        if (lastTime <= 0 || lastTime > Client.System.NowTimeStamp + Lag)
            return true;
        if (hours.Count == 0)
            return false;
        var now = Client.System.NowTime;
        var latest = hours[^1] - 24;
        foreach (var hour in hours)
            if (hour <= now.Hour)
                latest = hour;
        return lastTime < now.Date.AddHours(latest).ToTimeStamp();
    }

    /// <summary>Returns the next hour, counted from the start of today: 33 is nine o'clock tomorrow.</summary>
    public static int Next(List<int> hours) => hours.FirstOrDefault(hour => hour > Client.System.NowTime.Hour, hours.FirstOrDefault() + 24);
}
