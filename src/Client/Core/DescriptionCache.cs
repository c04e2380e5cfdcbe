using ZorvPlugin.Security;

namespace GameClient;

/// <summary>A cache folder with one encrypted description for each id, and an index of them.</summary>
/// <param name="kind">What the log calls the things described.</param>
sealed class DescriptionCache(string folder, string kind)
{
    /// <summary>The most descriptions in a folder. Each is a file, and all are read when the player signs in.</summary>
    public const int Most = 1000;

    /// <summary>Takes in a description, or returns false. A new one must be saved, too.</summary>
    public delegate bool Add(int id, JObject description, bool save);

    readonly string index = folder + "/Index";

    /// <summary>Adds what is cached, with its "IsRead" from the index. A damaged file is deleted, and with a damaged index the whole folder.</summary>
    /// <returns>False when the index was damaged.</returns>
    public bool Load(Add add)
    {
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
                if (!CacheFile.IsFileExist(FileOf(id)) || CacheFile.TryLoad(FileOf(id), cached => add(id, Describe(cached, entry), save: false)))
                    continue;
                Log.Error($"Load local {kind} [{id}] cache failed! Delete the cache.");
                Delete(id);
            }
        }
    }

    /// <param name="changes">New descriptions by id; null for what is gone.</param>
    /// <returns>Whether the index must be saved.</returns>
    public static bool Update(JObject changes, Add add, Func<int, bool> remove)
    {
        var isChanged = false;
        foreach (var id in changes.Keys)
            isChanged |= changes[id] is JObject description ? add(int.Parse(id), description, save: true) : remove(int.Parse(id));
        return isChanged;
    }

    public void Save(int id, JObject description) => CacheFile.Save(FileOf(id), DESUtil.DefaultEncrypt(description.ToString()));
    public void SaveIndex(JArray entries) => CacheFile.Save(index, entries.ToString());
    public void Delete(int id) => CacheFile.DeleteFile(FileOf(id));

    string FileOf(int id) => $"{folder}/{id}";

    static JObject Describe(string cached, JToken entry)
    {
        var json = JObject.Parse(DESUtil.DefaultDecrypt(cached));
        json["IsRead"] = entry["IsRead"].OptBool(false);
        return json;
    }
}
