namespace Engine;

/// <summary>An archive of additional resources, laid out like the built-in store.</summary>
public sealed class ResourcePack : EngineObject
{
    internal const string SceneFolder = "scenes/";

    static readonly List<ResourcePack> open = [];
    readonly ResourceStore store;

    ResourcePack(ResourceFiles files)
    {
        store = new(files);
        Scenes = [.. files.Paths.Where(path => path.StartsWith(SceneFolder, StringComparison.OrdinalIgnoreCase))];
        open.Add(this);
    }

    /// <summary>Returns null if the bytes are not a pack.</summary>
    public static ResourcePack? Open(byte[] bytes)
    {
        try
        {
            return new(ResourceFiles.Of(bytes));
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    public IReadOnlyCollection<string> Paths => store.Files.Paths;

    /// <summary>The paths of its scenes, which can be loaded as long as the pack is open.</summary>
    public IReadOnlyCollection<string> Scenes { get; }

    /// <summary>By path or by the file's bare name.</summary>
    public T? Load<T>(string path) where T : class => Load(path, typeof(T)) as T;
    public object? Load(string path, Type type) => Destroyed ? null : store.Load(path, type);

    /// <summary>Closes the pack. Loaded objects are destroyed only with <paramref name="withObjects"/>.</summary>
    public void Unload(bool withObjects = false)
    {
        if (withObjects)
            store.DestroyAll();
        open.Remove(this);
        Destroyed = true;
    }

    /// <summary>The store that holds a scene: an open pack, the newest first, or the built-in one.</summary>
    internal static ResourceStore? WithScene(string name)
    {
        var file = $"{SceneFolder}{name}.xml";
        for (var i = open.Count - 1; i >= 0; i--)
            if (open[i].store.Files.Find(file) is not null)
                return open[i].store;
        return Resources.Store.Files.Find(file) is not null ? Resources.Store : null;
    }

    internal static void Reset() => open.Clear();
}
