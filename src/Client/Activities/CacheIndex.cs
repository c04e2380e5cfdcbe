using ZorvPlugin.Security;

namespace GameClient;

/// <summary>A cache folder with one encrypted description for each id, and an index that tells which of them were read.</summary>
static class CacheIndex
{
    /// <summary>The most descriptions in a folder. Each is a file, and all are read when the player signs in.</summary>
    public const int Most = 1000;

    /// <summary>Hands over each description with its "IsRead". A damaged file is deleted, and with a damaged index the whole folder.</summary>
    /// <param name="kind">What the log calls the things cached.</param>
    /// <returns>False when the index was damaged.</returns>
    public static bool Load(string folder, string kind, Action<int, JObject> add)
    {
        var index = $"{folder}/Index";
        if (!CacheFile.IsFileExist(index) || CacheFile.TryLoad(index, LoadAll))
            return true;
        Log.Error($"Load local {kind} index failed! Clear all local cache.");
        CacheFile.DeleteDir(folder);
        return false;

        void LoadAll(string text)
        {
            foreach (var entry in JArray.Parse(text))
            {
                var id = entry["ID"].AsInt();
                var file = $"{folder}/{id}";
                if (!CacheFile.IsFileExist(file) || CacheFile.TryLoad(file, cached => add(id, Describe(cached, entry))))
                    continue;
                Log.Error($"Load local {kind} [{id}] cache failed! Delete the cache.");
                CacheFile.DeleteFile(file);
            }
        }
    }

    public static void Save(string indexFile, IEnumerable<(int ID, bool IsRead)> entries) =>
        CacheFile.Save(indexFile, JArray.From(entries, entry => new JObject { ["ID"] = entry.ID, ["IsRead"] = entry.IsRead }).ToString());

    static JObject Describe(string cached, JToken entry)
    {
        var json = JObject.Parse(DESUtil.DefaultDecrypt(cached));
        json["IsRead"] = entry["IsRead"].OptBool(false);
        return json;
    }
}
