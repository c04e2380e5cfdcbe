namespace GameClient;

/// <summary>Small settings and flags, stored locally per account and server.</summary>
public class ModSetting : ClientModule
{
    const string File = "LocalSetting";

    public JObject LocalSetting { get; private set; } = new();

    public bool GetBool(string key, bool defValue) => LocalSetting[key].OptBool(defValue);
    public string? GetString(string key, string? defValue) => LocalSetting[key].OptString(defValue);

    public void SetBool(string key, bool value) => Set(key, value);
    public void SetString(string key, string value) => Set(key, value);

    void Set(string key, JToken value)
    {
        LocalSetting[key] = value;
        Save();
    }

    public void Save() => CacheFile.Save(File, LocalSetting.ToString());

    public override void InitInfo(JObject json)
    {
        LocalSetting = CacheFile.Read(File, out var text) ? JObject.OptParse(text) : new();
        ForgetEarlierPlayer(json["Player"].OptObject()["CreateAt"].OptLong(0));
    }

    /// <summary>A developer's account can start afresh under the same id. The caches of the player before are none of the new one's.</summary>
    void ForgetEarlierPlayer(long createdAt)
    {
        const string key = "CreateAt";
        var known = LocalSetting[key].OptLong(0);
        if (known == createdAt)
            return;
        if (known != 0)
        {
            CacheFile.Clear();
            LocalSetting = new();
        }
        LocalSetting[key] = createdAt;
        Save();
    }

    public override void ResetInfo() => LocalSetting = new();
}
