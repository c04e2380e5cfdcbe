namespace ZorvPlugin.Localization;

/// <summary>Resources of the current language or, where it has none of its own, the common ones.</summary>
public static class LResources
{
    public static object? Load(string path) => Load(path, typeof(SceneObject));

    public static object? Load(string path, Type type) =>
        Resources.Load(Localization.ConvertAssetPath(path), type) ?? Resources.Load(path, type);

    public static T? Load<T>(string path) where T : class => (T?)Load(path, typeof(T));
}
