using System.Text.Encodings.Web;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Named JSON objects in one database file. Changes are committed atomically by <see cref="Save"/> or discarded by <see cref="Undo"/>.
/// </summary>
sealed class Storage : IDisposable
{
    public static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly SqliteConnection connection;
    readonly Dictionary<string, Document> known = [];
    readonly HashSet<Document> used = [];

    public Storage(string file)
    {
        SQLitePCL.Batteries_V2.Init();
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            connection.Open();
            using (var check = Command("pragma quick_check"))
                if (check.ExecuteScalar() is not "ok")
                    throw new InvalidDataException("The database fails its own check.");
            Execute("pragma journal_mode = wal; pragma synchronous = normal");
            Execute("create table if not exists Document (Name text primary key, Json text not null) without rowid");
        }
        catch (Exception e) when (e is SqliteException or InvalidDataException)
        {
            connection.Dispose();
            throw new DamagedSaveException(file, e);
        }
    }

    /// <summary>Null when there is no such object.</summary>
    public JsonObject? Find(string name) => Use(name).Now;

    /// <summary>Like <see cref="Find"/>, but only for looking: <see cref="Save"/> need not search the object for changes.</summary>
    public JsonObject? Read(string name) => known.TryGetValue(name, out var document) ? document.Now : Find(name);

    public JsonObject Open(string name, Func<JsonObject> make) => Use(name).Now ??= make();

    public void Put(string name, JsonObject? now) => Use(name).Now = now;

    public void Save()
    {
        var changed = new List<(Document Document, string? Json)>();
        foreach (var document in used)
        {
            var json = document.Now?.ToJsonString(Format);
            if (json != document.Saved)
                changed.Add((document, json));
        }
        if (changed.Count > 0)
        {
            using var transaction = connection.BeginTransaction();
            foreach (var (document, json) in changed)
            {
                if (json is null)
                    Execute("delete from Document where Name = $name", ("$name", document.Name));
                else
                    Execute("insert into Document values ($name, $json) on conflict do update set Json = $json", ("$name", document.Name), ("$json", json));
            }
            transaction.Commit();
            foreach (var (document, json) in changed)
                document.Saved = json;
        }
        Release();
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
        Execute("delete from Document");
        known.Clear();
        used.Clear();
    }

    public void Dispose() => connection.Dispose();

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
            using var command = Command("select Json from Document where Name = $name", ("$name", name));
            var saved = command.ExecuteScalar() as string;
            known[name] = document = new(name) { Saved = saved, Now = Parse(saved) };
        }
        used.Add(document);
        return document;
    }

    void Execute(string sql, params (string, object)[] values)
    {
        using var command = Command(sql, values);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params (string, object)[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        return command;
    }

    static JsonObject? Parse(string? json) => json is null ? null : JsonNode.Parse(json)!.AsObject();

    sealed class Document(string name)
    {
        public string Name => name;
        public string? Saved;
        public JsonObject? Now;
    }
}
