/*
 * Passes the updater's messages to the engine log, with a shared prefix before texts; exceptions
 * go through without it.
 */
namespace ZorvPlugin.Update;

public static class UpdaterLog
{
    const string Prefix = "[UPDATER_LOG] ";

    public static void Log(object text) => Engine.Log.Info(Prefix + text);
    public static void LogWaring(object text) => Engine.Log.Warning(Prefix + text);
    public static void LogError(object text) => Engine.Log.Error(Prefix + text);
    public static void LogException(Exception exception) => Engine.Log.Exception(exception);
}
