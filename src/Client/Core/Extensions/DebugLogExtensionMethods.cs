namespace GameClient;

/// <summary>Log lines that begin with an object's name.</summary>
public static class DebugLogExtensionMethods
{
    public static void Log(this EngineObject obj, string format, params object?[] args) => Engine.Log.Info(Line(obj, format, args), obj);
    public static void LogWarning(this EngineObject obj, string format, params object?[] args) => Engine.Log.Warning(Line(obj, format, args), obj);
    public static void LogError(this EngineObject obj, string format, params object?[] args) => Engine.Log.Error(Line(obj, format, args), obj);

    /// <summary>The line also carries the frame number.</summary>
    public static void LogError(this EngineObject obj, object msg) => Engine.Log.Error($"{Time.Frame}/{NameOf(obj)} : {msg}", obj);

    // Without arguments the text is not formatted, because it may hold braces.
    static string Line(EngineObject obj, string format, object?[] args) =>
        $"{NameOf(obj)} : {(args.Length > 0 ? string.Format(format, args) : format)}";

    static string NameOf(EngineObject obj) => obj switch
    {
        Component component => component.Object.Name,
        SceneObject o => o.Name,
        Asset asset => asset.Name,
        _ => "",
    };
}
