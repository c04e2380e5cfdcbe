using ZorvPlugin.Update;

namespace ZorvPlugin.UI;

/// <summary>A picture from the web; a copy of it stays on this machine.</summary>
/// <param name="dir">Where the copy lies in the data folder, with a slash at its end.</param>
public sealed class DownloadTexture(string dir, string url)
{
    public string URL { get; } = url;
    public string Dir { get; } = dir;

    /// <summary>None until it has come.</summary>
    public Texture? Pic { get; private set; }

    /// <param name="onDone">Called also when it fails, and at once when there is nothing to wait for.</param>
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
        });
    }

    /// <summary>Waits for it.</summary>
    public void Load()
    {
        if (!Pic && URL != "")
            SetPic(UResources.LoadAsset(Dir, URL));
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
