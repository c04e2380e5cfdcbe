namespace GameClient;

/// <summary>Schedules device notifications. A new one replaces the previous one of its kind.</summary>
public static class NotificationManager
{
    const string Title = "晓钟录";

    /// <summary>Does nothing: a desktop needs no permission for reminders.</summary>
    public static void Init() { }

    /// <param name="seconds">From now.</param>
    public static void NotificationMessage_Second(string message, int type, int seconds, bool isRepeatDay) =>
        Notifications.After(type, seconds, Title, message, isRepeatDay);

    /// <param name="hour">0 to 23, on the game's clock.</param>
    public static void NotificationMessage_Hour(string message, int type, int hour, bool isRepeatDay) =>
        Notifications.After(type, SecondsUntil(hour), Title, message, isRepeatDay);

    public static void CleanAllNotification() => Notifications.CancelAll();
    public static void CleanNotification(int type) => Notifications.Cancel(type);
    public static bool CheckNotification(int type) => Notifications.IsScheduled(type);

    static int SecondsUntil(int hour)
    {
        var wait = TimeSpan.FromHours(hour) - Client.System.NowTime.TimeOfDay;
        return (int)(wait > TimeSpan.Zero ? wait : wait + TimeSpan.FromDays(1)).TotalSeconds;
    }
}
