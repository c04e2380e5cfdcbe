namespace GameUI;

public static class RawImageExt
{
    /// <summary>Hides the image until the picture has arrived.</summary>
    /// <param name="isWanted">Asked when it arrives, because a list may have reused the image meanwhile.</param>
    public static void Download(this RawImage image, DownloadTexture picture, Func<bool> isWanted, Action? onShown = null)
    {
        image.Object.Active = false;
        picture.LoadAsync(() =>
        {
            if (!image || !picture.Pic || !isWanted())
                return;
            image.Texture = picture.Pic;
            image.Object.Active = true;
            onShown?.Invoke();
        });
    }
}
