/*
 * Looks up each resource under the current language's folder first and under the plain path when
 * that yields nothing. Direct loads and downloaded files count as missing when null, streaming
 * assets when their request carries an error. The asynchronous forms start the second lookup from
 * the callback of the first, so onDone hears only the final outcome.
 */
namespace ZorvPlugin.Localization;

/// <summary>Loads the resource of the current language, or the common one when the language has none.</summary>
public static class LResources
{
    public static object? Load(string path) => Load(path, typeof(SceneObject));
    public static object? Load(string path, Type type) => UResources.Load(Localization.ConvertAssetPath(path), type) ?? UResources.Load(path, type);
    /// <summary>
    /// The cast throws when the resource found is not a T.
    /// </summary>
    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));

    public static void LoadAsync(string path, Action<object?>? onDone) => LoadAsync(path, typeof(SceneObject), onDone);

    public static void LoadAsync(string path, Type type, Action<object?>? onDone) =>
        UResources.LoadAsync(Localization.ConvertAssetPath(path), type, found =>
        {
            if (found != null)
                onDone?.Invoke(found);
            else
                UResources.LoadAsync(path, type, onDone);
        });

    /// <summary>Returns the downloaded file of this name, or null.</summary>
    public static FileInfo? ReqFile(string path) => UResources.ReqFile(Localization.ConvertAssetPath(path)) ?? UResources.ReqFile(path);

    /// <summary>
    /// The fallback request is returned even if it failed too, so callers must test its Error.
    /// </summary>
    public static WebRequest LoadStreamingAsset(string path) =>
        UResources.LoadStreamingAsset(Localization.ConvertAssetPath(path)) is { Error: null } found ? found : UResources.LoadStreamingAsset(path);

    public static void LoadStreamingAssetAsync(string path, Action<WebRequest>? onDone) =>
        UResources.LoadStreamingAssetAsync(Localization.ConvertAssetPath(path), found =>
        {
            if (found.Error == null)
                onDone?.Invoke(found);
            else
                UResources.LoadStreamingAssetAsync(path, onDone);
        });
}
