namespace GameClient;

/// <summary>A notice shown to all players before they enter the game.</summary>
public class NoticeInfo(JObject json)
{
    public int ID = json["id"].AsInt();
    public NoticeType Type = json["type"].OptEnum(NoticeType.Text);
    public int Version = json["version"].AsInt();
    public string Title = json["title"].AsString();

    /// <summary>The text, or the address of the picture.</summary>
    public string Content = json["content"].AsString();

    /// <summary>The sort position.</summary>
    public int Index = json["sort"].AsInt();

    /// <summary>What a tap on the picture opens.</summary>
    public string? URL = json["url"].GetString();
    public DownloadTexture Pic = new($"{CacheFile.RootDir}{ModNotice.CacheDir}/", json["content"].AsString());

    public JObject ToJson() => new()
    {
        ["id"] = ID, ["type"] = (int)Type, ["version"] = Version, ["title"] = Title, ["content"] = Content, ["sort"] = Index, ["url"] = URL,
    };

    /// <param name="isLast">Whether to call <paramref name="onDone"/> once the picture has loaded or failed.</param>
    public void LoadPic(bool isLast, Action onDone) => Pic.LoadAsync(isLast ? onDone : null);
}
