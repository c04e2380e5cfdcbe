using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Shows desktop notifications, where supported, while the program runs.</summary>
public static class Notifications
{
    /// <summary>A daily reminder that the computer has slept through for longer is left out, because what it tells of may be over.</summary>
    static readonly TimeSpan longestDelay = TimeSpan.FromMinutes(10);

    static readonly Dictionary<int, Reminder> scheduled = [];
    static Timer? clock;

    /// <summary>Shows a title and a text; tests listen here.</summary>
    internal static Action<string, string> Show { get; set; } = ShowOnDesktop;

    /// <summary>Schedules a reminder, replacing any with the same id.</summary>
    /// <param name="daily">Again every day at that time.</param>
    public static void After(int id, float seconds, string title, string text, bool daily = false) =>
        Schedule(id, new(DateTime.UtcNow.AddSeconds(seconds), daily, title, text));

    public static bool IsScheduled(int id)
    {
        lock (scheduled)
            return scheduled.ContainsKey(id);
    }

    public static void Cancel(int id)
    {
        lock (scheduled)
            scheduled.Remove(id);
    }

    public static void CancelAll()
    {
        lock (scheduled)
            scheduled.Clear();
    }

    internal static void Reset()
    {
        CancelAll();
        Show = ShowOnDesktop;
    }

    /// <summary>Shows the reminders that are due. It runs on another thread, because the game may be paused.</summary>
    internal static void Check(DateTime now)
    {
        lock (scheduled)
        {
            foreach (var (id, reminder) in scheduled.ToArray())
            {
                if (reminder.Due > now)
                    continue;
                if (reminder.Daily)
                    scheduled[id] = reminder with { Due = reminder.Due.AddDays(Math.Floor((now - reminder.Due).TotalDays) + 1) };
                else
                    scheduled.Remove(id);
                if (!reminder.Daily || now - reminder.Due <= longestDelay)
                    Show(reminder.Title, reminder.Text);
            }
        }
    }

    static void Schedule(int id, Reminder reminder)
    {
        lock (scheduled)
        {
            scheduled[id] = reminder;
            clock ??= new(_ => Check(DateTime.UtcNow), null, 1000, 1000);
        }
    }

    static void ShowOnDesktop(string title, string text)
    {
        ProcessStartInfo? command =
            OperatingSystem.IsLinux() ? new("notify-send", ["--", title, text])
            : OperatingSystem.IsMacOS() ? new("osascript", ["-e", "on run a", "-e", "display notification (item 2 of a) with title (item 1 of a)", "-e", "end run", "--", title, text])
            : null;
        try
        {
            if (command is not null)
                Process.Start(command)?.Dispose();
        }
        catch (Win32Exception)
        {
            // This desktop shows no notifications.
        }
    }

    readonly record struct Reminder(DateTime Due, bool Daily, string Title, string Text);
}
