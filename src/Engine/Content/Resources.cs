namespace Engine;

/// <summary>
/// The built-in store: everything by its path below the content folder, without extension, in any letter case. What is
/// missing is none, never an exception. Templates come as objects that are only read and cloned.
/// </summary>
public static class Resources
{
    /// <summary>
    /// <typeparamref name="T"/> is SceneObject, a component of a template, Sprite, Texture, Font, Sound, Material, Shader,
    /// a record, string or byte[].
    /// </summary>
    public static T? Load<T>(string path) where T : class => throw new NotImplementedException();
    public static object? Load(string path, Type type) => throw new NotImplementedException();
    public static Loading<T> LoadInBackground<T>(string path) where T : class => throw new NotImplementedException();
    public static bool Has(string path) => throw new NotImplementedException();

    /// <summary>Drops what nothing uses any more and collects memory.</summary>
    public static void FreeUnused() => throw new NotImplementedException();

    /// <summary>Hands out what background loads have finished.</summary>
    internal static void Update() { }

    internal static void Reset() { }
}
