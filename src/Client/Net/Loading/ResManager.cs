using System.Collections;
using ZorvPlugin.Security;

namespace ZorvPlugin.Update;

/// <summary>
/// Loads resources by path, preferring downloaded files over built-in ones. Downloaded templates, records, scenes and scripts can run
/// code, so they are used only with a valid <see cref="SIGNATURE"/> file.
/// </summary>
public class ResManager : Component
{
    public const string DOWNLOAD_DIR_NAME = "/Update/";

    /// <summary>Stands for "/" in the names of downloaded files.</summary>
    public const string DIR_SPLIT = "_!_";

    public const string SIGNATURE = ".sign";

    /// <summary>In bytes, for each folder. A service can name new files for ever.</summary>
    const long MostKept = 256 << 20;

    static ResManager? _ins;

    readonly Dictionary<string, FileInfo> DownloadedFiles = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<(string Path, Type Type), object> CachedObjects = [];
    readonly Dictionary<string, ResourcePack> CachedSceneBundles = [];
    readonly Dictionary<(string Path, Type Type), Queue<Action<object?>>> AsyncLoadingQueue = [];
    readonly Dictionary<string, Queue<Action<bool>>> AsyncLoadingSceneQueue = [];

    public static ResManager Ins
    {
        get
        {
            if (!_ins)
                _ins = ServiceObject.Add<ResManager>();
            return _ins;
        }
    }

    public static string FullDownloadDir => App.DataFolder + DOWNLOAD_DIR_NAME;

    protected override void OnCreated()
    {
        ReadDownloadDir();
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroyed() => Scenes.Loaded -= OnSceneLoaded;

    /// <summary>Reads the download folder again. Pending loads use the new files.</summary>
    public void ReadDownloadDir()
    {
        DownloadedFiles.Clear();
        CachedObjects.Clear();
        ForgetScenes();
        foreach (var file in Directory.CreateDirectory(FullDownloadDir).EnumerateFiles())
            DownloadedFiles[file.Name] = file;
    }

    /// <summary>Deletes what was downloaded, which may keep the game from starting; the next update step fetches it again. False when there is nothing.</summary>
    public bool ForgetDownloads()
    {
        if (DownloadedFiles.Count == 0)
            return false;
        Files.DeleteFolder(FullDownloadDir);
        ReadDownloadDir();
        return true;
    }

    /// <summary>Returns the downloaded file of this name, or null.</summary>
    public FileInfo? ReqFile(string name) => DownloadedFiles.GetValueOrDefault(name);

    public object? Load(string path, Type type)
    {
        if (Cached(path, type) is { } known)
            return known;
        if (Downloaded(path.Replace("/", DIR_SPLIT), CanAct(type)) is not { } bytes || Unpack(bytes, path, type) is not { } found)
            return Resources.Load(path, type);
        return CachedObjects[(path, type)] = found;
    }

    /// <summary>Returns null when the pack is damaged or does not hold the object.</summary>
    static object? Unpack(byte[] bytes, string path, Type type)
    {
        object? found = null;
        if (ResourcePack.Open(bytes) is var pack && pack)
        {
            Try(() => found = pack.Load(path[(path.LastIndexOf('/') + 1)..], type));
            pack.Unload();
        }
        if (!found.Exists())
            Log.Error($"[ResManager] The downloaded {path} can't be used");
        return found.Exists() ? found : null;
    }

    /// <summary>Loads a script's text. A downloaded script needs a valid signature.</summary>
    public string? LoadScript(string path) =>
        (string?)(Downloaded(path.Replace("/", DIR_SPLIT), signed: true) is null ? Resources.Load(path, typeof(string)) : Load(path, typeof(string)));

    /// <summary>Calls back in a later frame, or immediately if the object is cached. Equal requests share one load.</summary>
    public void LoadAsync(string path, Type type, Action<object?>? onDone)
    {
        if (Cached(path, type) is { } known)
            onDone?.Invoke(known);
        else if (WaitFor(AsyncLoadingQueue, (path, type), onDone))
            StartRoutine(InNextFrame(() => Answer(AsyncLoadingQueue, (path, type), () => Load(path, type))));
    }

    /// <summary>Makes a downloaded scene ready; false when there is no scene of this name, built in or downloaded.</summary>
    public bool ReqScene(string name)
    {
        if (!CachedSceneBundles.ContainsKey(name) && Downloaded(name, signed: true) is { } bytes && ResourcePack.Open(bytes) is var pack && pack)
        {
            if (pack.Scenes.Any(scene => Path.GetFileNameWithoutExtension(scene).Equals(name, StringComparison.OrdinalIgnoreCase)))
                CachedSceneBundles[name] = pack;
            else
                pack.Unload();
        }
        return Scenes.CanLoad(name);
    }

    /// <summary>Answers at once unless the scene has to be fetched from a downloaded file.</summary>
    public void ReqSceneAsync(string name, Action<bool>? onDone)
    {
        if (CachedSceneBundles.ContainsKey(name) || ReqFile(name) == null)
            onDone?.Invoke(Scenes.CanLoad(name));
        else if (WaitFor(AsyncLoadingSceneQueue, name, onDone))
            StartRoutine(InNextFrame(() => Answer(AsyncLoadingSceneQueue, name, () => ReqScene(name))));
    }

    /// <summary>The address of a file that came with the game, or of a downloaded one of the same bare name.</summary>
    public string GetUpdatedStreamingAssetPath(string path) =>
        "file://" + (ReqFile(Path.GetFileNameWithoutExtension(path))?.FullName ?? Path.Combine(App.ContentFolder, path));

    public WebRequest LoadStreamingAsset(string path) => Finished(WebRequest.Get(GetUpdatedStreamingAssetPath(path)));

    public void LoadStreamingAssetAsync(string path, Action<WebRequest>? onDone) =>
        StartRoutine(WhenFinished(WebRequest.Get(GetUpdatedStreamingAssetPath(path)), onDone));

    /// <summary>A file from the web, or the copy that <see cref="SaveAsset"/> has kept.</summary>
    /// <param name="dir">Below the data folder, with a slash at its end.</param>
    /// <param name="address">Where to fetch it, when <paramref name="url"/> is relative.</param>
    public WebRequest LoadAsset(string dir, string url, string? address = null) => Finished(RequestAsset(dir, url, address));

    public void LoadAssetAsync(string dir, string url, Action<WebRequest>? onDone, string? address = null) =>
        StartRoutine(WhenFinished(RequestAsset(dir, url, address), onDone));

    /// <summary>Stores a response for later runs while there is room. An existing file is not overwritten.</summary>
    public bool SaveAsset(string dir, string url, WebRequest www) => Try(() =>
    {
        if (!Files.Exists(LocalFile(dir, url)) && Files.LengthOf(dir) + www.Bytes.Length <= MostKept)
            Files.Write(LocalFile(dir, url), www.Bytes);
    });

    public bool RemoveAsset(string dir, string url) => Try(() => Files.Delete(LocalFile(dir, url)));

    static string LocalFile(string dir, string url) => dir + Files.StableHash(url);

    static WebRequest RequestAsset(string dir, string url, string? address) =>
        WebRequest.Get(Files.Exists(LocalFile(dir, url)) ? "file://" + Files.FullPath(LocalFile(dir, url)) : address ?? url);

    static WebRequest Finished(WebRequest request)
    {
        request.Block();
        return request;
    }

    static IEnumerator WhenFinished(WebRequest request, Action<WebRequest>? onDone)
    {
        yield return request;
        onDone?.Invoke(request);
    }

    object? Cached(string path, Type type) => CachedObjects.TryGetValue((path, type), out var known) && known.Exists() ? known : null;

    /// <summary>Returns the bytes of a downloaded file, or null when it is missing or lacks a required signature.</summary>
    byte[]? Downloaded(string name, bool signed)
    {
        if (ReqFile(name) is not { } file)
            return null;
        var bytes = File.ReadAllBytes(file.FullName);
        if (!signed || ReqFile(name + SIGNATURE) is { } signature && Signature.Verify(bytes, File.ReadAllText(signature.FullName)))
            return bytes;
        Log.Warning($"[ResManager] {name} was downloaded without a valid signature and is left out");
        return null;
    }

    static bool CanAct(Type type) =>
        type == typeof(SceneObject) || type.IsInterface || type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Record));

    /// <summary>Queues a callback and returns whether it is the first for this key.</summary>
    static bool WaitFor<TKey, T>(Dictionary<TKey, Queue<Action<T>>> waiting, TKey key, Action<T>? onDone) where TKey : notnull
    {
        var first = !waiting.TryGetValue(key, out var queue);
        if (first)
            waiting[key] = queue = [];
        if (onDone != null)
            queue!.Enqueue(onDone);
        return first;
    }

    static IEnumerator InNextFrame(Action action)
    {
        yield return Wait.Frame;
        action();
    }

    static void Answer<TKey, T>(Dictionary<TKey, Queue<Action<T>>> waiting, TKey key, Func<T> load) where TKey : notnull
    {
        if (!waiting.TryGetValue(key, out var queue))
            return;
        var result = load();
        while (queue.TryDequeue(out var onDone))
            Try(() => onDone(result));
        waiting.Remove(key);
    }

    static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }

    /// <summary>Objects stay cached for one more frame, in which the new scene requests them.</summary>
    void OnSceneLoaded(string name)
    {
        ForgetScenes();
        StartRoutine(InNextFrame(CachedObjects.Clear));
    }

    void ForgetScenes()
    {
        foreach (var pack in CachedSceneBundles.Values)
            pack.Unload();
        CachedSceneBundles.Clear();
    }
}
