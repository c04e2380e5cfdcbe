using System.Text;

namespace Engine;

/// <summary>
/// Loads built-in resources by their case-insensitive path in the content folder, without the extension. A missing resource gives
/// null, not an exception. Templates are only to be read and cloned.
/// </summary>
public static class Resources
{
    static readonly List<Action> waiting = [];
    static ResourceStore? store;
    static string folder = "";

    /// <summary>The loader for each resource type. Templates and records are read by <see cref="Template"/>.</summary>
    public static Dictionary<Type, ResourceLoader> Loaders { get; } = new()
    {
        [typeof(byte[])] = (path, read) => read(path),
        [typeof(string)] = (path, read) => read(path) is { } bytes ? new StreamReader(new MemoryStream(bytes)).ReadToEnd() : null,
        [typeof(Texture)] = LoadTexture,
        [typeof(Sprite)] = (path, read) => Sprite.Find(path) is var sprite && sprite ? sprite
            : LoadTexture(path, read) is var texture && texture ? Sprite.Of(texture) : null,
        [typeof(Font)] = (path, _) => Font.Find(path),
        [typeof(Shader)] = (path, _) => Shader.Find(path),
        [typeof(Sound)] = (path, read) => read(path + ".qoa") is { } bytes ? Sound.Read(bytes) : null,
        [typeof(Material)] = (path, _) => Material.Find(path),
        [typeof(Look)] = (path, _) => Look.Find(path),
        [typeof(Mood)] = (path, _) => Mood.Find(path),
        [typeof(AnimationClip)] = (path, _) => AnimationClip.Find(Path.GetFileName(path)),
        [typeof(StateMachine)] = (path, read) => read(path + ".states") is { } bytes ? StateMachine.Parse(Encoding.UTF8.GetString(bytes), path + ".states") : null,
    };

    internal static ResourceStore Store
    {
        get
        {
            if (store is null || folder != App.ContentFolder)
            {
                Forget(); // What was read from another folder.
                folder = App.ContentFolder;
                store = new(ResourceFiles.Of(folder, shortNames: "UI/Item/"));
            }
            return store;
        }
    }

    /// <summary>
    /// <typeparamref name="T"/> is SceneObject, a component of a template, Sprite, Texture, Font, Sound, Material, Shader,
    /// a record, string or byte[].
    /// </summary>
    public static T? Load<T>(string path) where T : class => Store.Load(path, typeof(T)) as T;
    public static object? Load(string path, Type type) => Store.Load(path, type);

    public static Loading<T> LoadInBackground<T>(string path) where T : class => InBackground(() => Load<T>(path));

    public static Loading<object> LoadInBackground(string path, Type type) => InBackground(() => Load(path, type));
    public static bool Has(string path) => Store.Files.Find(path) is not null;

    /// <summary>Drops what nothing uses any more and collects memory.</summary>
    public static void FreeUnused()
    {
        ModelParts.FreeMeshes();
        Store.FreeUnused();
    }

    /// <summary>Always completes in the next frame, however long that takes, so that runs are reproducible.</summary>
    internal static Loading<T> InBackground<T>(Func<T?> load) where T : class
    {
        var loading = new Loading<T>();
        waiting.Add(() =>
        {
            T? result = null;
            try
            {
                result = load();
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
            loading.Finish(result);
        });
        return loading;
    }

    /// <summary>Delivers the results of background loads.</summary>
    internal static void Update()
    {
        if (waiting.Count == 0)
            return;
        Action[] due = [.. waiting];
        waiting.Clear();
        foreach (var finish in due)
            finish();
    }

    internal static void Reset()
    {
        waiting.Clear();
        Forget();
        ResourcePack.Reset();
    }

    static void Forget()
    {
        store = null;
        ClipFiles.Reset();
        Skeleton.Reset();
        ModelParts.Reset();
        Mood.Reset();
    }

    static Texture? LoadTexture(string path, Func<string, byte[]?> read) =>
        (read(path + ".png") ?? read(path + ".jpg") ?? read(path + ".webp")) is { } bytes ? Texture.Decode(bytes) : null;
}
