namespace ZorvPlugin.UI;

/// <summary>Gives an image without a picture the one of this name.</summary>
public sealed class ImageSpriteReassign : Component
{
    public string AtlasName = AtlasManager.UIAtlasMenu;
    public string SpriteName = "";

    /// <summary>Defaults to the component on the same object.</summary>
    public Image? image;

    protected override void OnCreated() => ReAssigne();
    protected override void OnStarted() => ReAssigne();

    public void ReAssigne()
    {
        if (!image)
            image = Object.Get<Image>();
        if (image && !image.Sprite)
            image.Sprite = AtlasManager.GetSprite(AtlasName, SpriteName);
    }
}
