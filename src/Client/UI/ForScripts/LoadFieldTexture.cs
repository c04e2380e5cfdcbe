namespace ZorvPlugin.UI;

/// <summary>Gives the raw image of its object the texture at a path.</summary>
public sealed class LoadFieldTexture : Component
{
    public string Path = "";

    protected override void OnCreated() => Object.Get<RawImage>()!.Texture = UResources.Load<Texture>(Path);
}
