namespace GameClient;

/// <summary>The hours of the day, in rising order, at which a shop gets new goods.</summary>
static class RenewalHours
{
    /// <summary>Whether one of the hours has passed since the stock was made. A stock of unknown age is always due.</summary>
    public static bool IsDue(List<int> hours, long lastTime)
    {
        if (lastTime <= 0)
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
