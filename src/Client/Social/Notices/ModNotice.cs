using ZorvPlugin.Http;

namespace GameClient;

/// <summary>The notices shown before entering the game. They are cached locally, and the service sends only changes.</summary>
public class ModNotice : ClientModule
{
    internal const string CacheDir = "Notice";

    /// <summary>More than anybody would read. All of them are shown at once.</summary>
    const int MostNotices = 100;

    static readonly DescriptionCache cache = new(CacheDir, "notice");

    readonly OrderedDictionary<int, NoticeInfo> noticeDict = [];

    public int Count => noticeDict.Count;

    public NoticeInfo? Item(int id) => noticeDict.GetValueOrDefault(id);

    /// <summary>Returns the notices in display order.</summary>
    public List<NoticeInfo> GetNoticeList(NoticeType type) =>
        [.. noticeDict.Values.Where(notice => notice.Type == type).OrderBy(notice => notice.Index).ThenByDescending(notice => notice.ID)];

    /// <param name="notice">The gate's notice settings, which may name the service's address.</param>
    public void Init(JObject notice)
    {
        if (notice["url"].GetString() is { } url)
            Client.Config.NoticeURL = url;
        CacheFile.RootDir = CommonInfo.CachePath;
        InitInfo();
    }

    /// <summary>Reads the cached notices. Unreadable ones are deleted and fetched again.</summary>
    public void InitInfo()
    {
        noticeDict.Clear();
        if (CacheFile.IsFileExist(CacheDir))
            CacheFile.DeleteFile(CacheDir);
        cache.Load(AddNotice);
    }

    /// <summary>Fetches new notices. <paramref name="onDone"/> receives whether it succeeded.</summary>
    public void QueryNotice(Action<bool> onDone)
    {
        var (config, account) = (Client.Config, Client.Login.Info);
        var held = JArray.From(noticeDict.Values, notice => new JArray { notice.ID, notice.Version });
        Client.Network.ShowWaiting();
        Client.Note($"QueryNotice Request Data={held}");
        KeyValuePair<string, string>[] form =
        [
            new("userID", $"{account.UserID}"), new("token", account.Token), new("osID", $"{config.Platform}"),
            new("access", config.Channel), new("vID", $"{config.VersionCode}"), new("data", held.ToString()),
        ];
        HttpManager.SimplePost(config.NoticeURL, form, (error, answer) =>
        {
            var result = error == null ? Read(answer.Text) : ErrorCode.NET_CONNECT_ERROR;
            Client.Network.CloseWaiting();
            Client.Network.ShowErrorDialog(result, () => onDone(result), () => QueryNotice(onDone));
        });
    }

    ErrorCode Read(string text)
    {
        Client.Note("QueryNotice Result=" + text);
        try
        {
            var answer = JObject.Parse(text);
            var code = answer["code"].OptInt(-1);
            if (code != 0)
                return new(code, answer["error"].OptObject());
            UpdateNoticeList(answer["result"].OptObject());
            return ErrorCode.SUCCESS;
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            Log.Warning($"[Client] The notices can't be read: {e.Message}");
            return ErrorCode.NET_MSG_ERROR;
        }
    }

    /// <param name="result">New and changed notices by id. A value that is not an object withdraws the notice.</param>
    public void UpdateNoticeList(JObject result)
    {
        if (DescriptionCache.Update(result, AddNotice, RemoveNotice))
            SaveIndex();
    }

    /// <param name="save">Whether to cache the notice on disk.</param>
    public bool AddNotice(int id, JObject notice, bool save)
    {
        if (noticeDict.ContainsKey(id))
            RemoveNotice(id);
        if (noticeDict.Count >= MostNotices)
            return false;
        var info = new NoticeInfo(notice);
        noticeDict[info.ID] = info;
        if (save)
            cache.Save(id, info.ToJson());
        return true;
    }

    public bool RemoveNotice(int id)
    {
        if (!noticeDict.Remove(id, out var notice))
        {
            Log.Error($"RemoveNotice id={id} not exists!");
            return false;
        }
        cache.Delete(id);
        UResources.RemoveAsset(notice.Pic.Dir, notice.Content);
        return true;
    }

    public void SaveIndex() => cache.SaveIndex(JArray.From(noticeDict.Keys, id => new JObject { ["ID"] = id }));

    /// <summary>Frees the memory but keeps the cache on disk.</summary>
    public void ReleaseNotices() => noticeDict.Clear();
}
