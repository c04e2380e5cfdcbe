namespace ZorvPlugin.Update;

/// <summary>Loads resources by path, preferring downloaded files over built-in ones.</summary>
public static class UResources
{
    /// <summary>Returns the downloaded file of this name, or null.</summary>
    public static FileInfo? ReqFile(string name) => ResManager.Ins.ReqFile(name);

    /// <summary>Loads a template.</summary>
    public static object? Load(string path) => Load(path, typeof(SceneObject));
    public static object? Load(string path, Type type) => ResManager.Ins.Load(path, type);
    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    /// <inheritdoc cref="ResManager.LoadScript"/>
    public static string? LoadScript(string path) => ResManager.Ins.LoadScript(path);

    public static void LoadAsync(string path, Action<object?>? onDone) => LoadAsync(path, typeof(SceneObject), onDone);
    public static void LoadAsync(string path, Type type, Action<object?>? onDone) => ResManager.Ins.LoadAsync(path, type, onDone);
    public static void LoadAsync<T>(string path, Action<T?>? onDone) where T : class => LoadAsync(path, typeof(T), found => onDone?.Invoke((T?)found));

    public static bool ReqScene(string name) => ResManager.Ins.ReqScene(name);
    public static void ReqSceneAsync(string name, Action<bool>? onDone) => ResManager.Ins.ReqSceneAsync(name, onDone);

    public static WebRequest LoadStreamingAsset(string path) => ResManager.Ins.LoadStreamingAsset(path);
    public static void LoadStreamingAssetAsync(string path, Action<WebRequest>? onDone) => ResManager.Ins.LoadStreamingAssetAsync(path, onDone);

    /// <inheritdoc cref="ResManager.LoadAsset"/>
    public static WebRequest LoadAsset(string dir, string url, string? address = null) => ResManager.Ins.LoadAsset(dir, url, address);
    public static void LoadAssetAsync(string dir, string url, Action<WebRequest>? onDone, string? address = null) =>
        ResManager.Ins.LoadAssetAsync(dir, url, onDone, address);
    public static bool SaveAsset(string dir, string url, WebRequest www) => ResManager.Ins.SaveAsset(dir, url, www);
    public static bool RemoveAsset(string dir, string url) => ResManager.Ins.RemoveAsset(dir, url);
}
