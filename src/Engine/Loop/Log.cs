/*
 * Turns each call into a LogLine and passes it straight to the subscribers of Written; with none,
 * the line is dropped.
 */
namespace Engine;

/// <summary>The program's log. Subscribe to <see cref="Written"/> to show or count lines.</summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    public static void Info(string text, object? about = null) => Write(LogLevel.Info, text, about);
    public static void Warning(string text, object? about = null) => Write(LogLevel.Warning, text, about);
    public static void Error(string text, object? about = null) => Write(LogLevel.Error, text, about);
    public static void Exception(Exception exception, object? about = null) => Write(LogLevel.Exception, exception.ToString(), about);

    /// <summary>
    /// Handlers run on the caller's thread before the logging call returns, so a slow one holds up
    /// the game.
    /// </summary>
    static void Write(LogLevel level, string text, object? about) => Written?.Invoke(new LogLine(level, text, about));

    internal static void Reset() => Written = null;
}
