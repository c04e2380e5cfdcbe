namespace ZorvPlugin.UI;

/// <summary>A picture from the web; a copy of it stays on this machine.</summary>
/// <param name="dir">Where the copy lies in the data folder, with a slash at its end.</param>
/// <param name="baseUrl">What a relative <paramref name="url"/> is resolved against.</param>
public sealed class DownloadTexture(string dir, string url, string? baseUrl = null)
{
    public string URL { get; } = url;
    public string Dir { get; } = dir;

    /// <summary>Null until the picture has loaded.</summary>
    public Texture? Pic { get; private set; }

    string Address => Uri.TryCreate(baseUrl, UriKind.Absolute, out var host) && Uri.TryCreate(host, URL, out var full) ? full.AbsoluteUri : URL;

    /// <param name="onDone">Also called after a failure, and at once when there is nothing to load.</param>
    public void LoadAsync(Action? onDone = null)
    {
        if (Pic || URL == "")
        {
            onDone?.Invoke();
            return;
        }
        UResources.LoadAssetAsync(Dir, URL, request =>
        {
            SetPic(request);
            onDone?.Invoke();
        }, Address);
    }

    /// <summary>Loads the picture and blocks until it is there.</summary>
    public void Load()
    {
        if (!Pic && URL != "")
            SetPic(UResources.LoadAsset(Dir, URL, Address));
    }

    public void SetPic(WebRequest request)
    {
        Pic = request.Picture;
        if (!Pic)
        {
            Log.Error($"Download Texture Fail! Error:{request.Error}");
            return;
        }
        UResources.SaveAsset(Dir, URL, request);
    }
}
