namespace Engine;

/// <summary>Reminders by the desktop, where it can show them, while the program runs.</summary>
public static class Notifications
{
    public static void Daily(int id, int hour, string title, string text) => throw new NotImplementedException();
    public static void After(int id, float seconds, string title, string text) => throw new NotImplementedException();
    public static bool IsScheduled(int id) => throw new NotImplementedException();
    public static void Cancel(int id) => throw new NotImplementedException();
    public static void CancelAll() => throw new NotImplementedException();
}
