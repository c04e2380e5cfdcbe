using System.Text.Encodings.Web;
using System.Text.Json;

namespace Server;

/// <summary>Named JSON objects. Changes are committed atomically by <see cref="Save"/> or discarded by <see cref="Undo"/>.</summary>
sealed class Storage(SaveFiles files) : IDisposable
{
    public static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly Dictionary<string, Document> known = [];
    readonly HashSet<Document> used = [];

    /// <summary>Null when there is no such object.</summary>
    public JsonObject? Find(string name) => Use(name).Now;

    /// <summary>Like <see cref="Find"/>, but only for looking: <see cref="Save"/> need not search the object for changes.</summary>
    public JsonObject? Read(string name) => known.TryGetValue(name, out var document) ? document.Now : Find(name);

    public JsonObject Open(string name, Func<JsonObject> make) => Use(name).Now ??= make();

    public void Put(string name, JsonObject? now) => Use(name).Now = now;

    /// <summary>The names of the saved objects that begin like this.</summary>
    public List<string> Names(string start) => files.Names(start);

    /// <summary>Returns once the changes are on the disk, and whether there were any.</summary>
    public bool Save()
    {
        var changed = new List<(Document Document, string? Json)>();
        foreach (var document in used)
        {
            if (document is { Saved: null, Now.Count: 0 })
                continue; // Somebody has only looked, at a board for example.
            var json = document.Now?.ToJsonString(Format);
            if (json != document.Saved)
                changed.Add((document, json));
        }
        if (changed.Count > 0)
        {
            files.Write([.. changed.Select(change => (change.Document.Name, change.Json))]);
            foreach (var (document, json) in changed)
                document.Saved = json;
        }
        Release();
        return changed.Count > 0;
    }

    /// <summary>Reverts to the last saved state. Objects handed out earlier become detached.</summary>
    public void Undo()
    {
        foreach (var document in used)
            document.Now = Parse(document.Saved);
        Release();
    }

    /// <summary>Deletes all objects at once and for good.</summary>
    public void Clear()
    {
        files.Write([.. Names("").Select(name => (name, (string?)null))]);
        known.Clear();
        used.Clear();
    }

    public void Dispose() => files.Dispose();

    /// <summary>Names without an object are not cached, because clients can ask for any name.</summary>
    void Release()
    {
        foreach (var document in used)
            if (document.Now is null)
                known.Remove(document.Name);
        used.Clear();
    }

    Document Use(string name)
    {
        if (!known.TryGetValue(name, out var document))
        {
            var saved = files.Read(name);
            known[name] = document = new(name) { Saved = saved, Now = Parse(saved) };
        }
        used.Add(document);
        return document;
    }

    static JsonObject? Parse(string? json) => json is null ? null : JsonNode.Parse(json)!.AsObject();

    sealed class Document(string name)
    {
        public string Name => name;
        public string? Saved;
        public JsonObject? Now;
    }
}
