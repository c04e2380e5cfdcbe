namespace ZorvPlugin.UI;

/// <summary>The sprites of an atlas by name. If a name repeats, the first sprite wins.</summary>
public sealed class AtlasData : Record
{
    readonly Dictionary<string, Sprite> dic = [];

    public string atlasName = "";
    public List<SpriteInfo> spriteList = [];

    protected override void OnRead()
    {
        foreach (var info in spriteList)
            dic.TryAdd(info.spriteName, info.sprite);
    }

    public Sprite? GetSpriteByName(string name) => dic.GetValueOrDefault(name);
}
