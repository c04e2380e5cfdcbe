namespace ZorvPlugin.UI;

/// <summary>
/// Looks up sprites by atlas and name. A sprite of the update atlas overrides all sprites of its name. A missing sprite is logged
/// and returned as null.
/// </summary>
public static class AtlasManager
{
    public const string UIAtlasMenu = "UI_Atlas_Menu";
    public const string UIAtlasUpdate = "UI_Atlas_Update";

    static readonly Dictionary<string, AtlasData> AtlasList = [];

    /// <summary>Loads the update atlas, if there is one. It stays in use until <see cref="Reset"/>.</summary>
    /// <param name="fromUResource">Whether downloaded files are searched first.</param>
    public static void Init(bool fromUResource = true) => Find(UIAtlasUpdate, fromUResource);

    public static void Reset() => AtlasList.Remove(UIAtlasUpdate);

    public static Sprite? GetSprite(string atlasName, string spriteName, bool fromUResource = true)
    {
        if (GetUpdateSprite(spriteName) is var update && update)
            return update;
        var atlas = Find(atlasName, fromUResource);
        if (!atlas)
        {
            Log.Error($"获取Atlas：{atlasName}失败！");
            return null;
        }
        var sprite = atlas.GetSpriteByName(spriteName);
        if (!sprite)
            Log.Error($"Sprite is not found：{atlasName}, {spriteName}");
        return sprite;
    }

    public static Sprite? GetSprite(SpriteData spriteData, bool fromUResource = true) =>
        GetSprite(spriteData.AtlasName, spriteData.SpriteName, fromUResource);

    public static Sprite? GetSprite(string spriteName, bool fromUResource = true) => GetSprite(UIAtlasMenu, spriteName, fromUResource);
    public static Sprite? GetSpriteByDefalutAtlas(string spriteName, bool fromUResource = true) => GetSprite(UIAtlasMenu, spriteName, fromUResource);

    public static Sprite? GetUpdateSprite(string spriteName) =>
        AtlasList.TryGetValue(UIAtlasUpdate, out var atlas) ? atlas.GetSpriteByName(spriteName) : null;

    /// <summary>A picture that belongs to no atlas, from its folder.</summary>
    public static Sprite? GetSpriteNotAtlas(string atlasName, string spriteName)
    {
        if (UResources.Load<Sprite>($"UI_NotAtlas_Resources/{atlasName}/{spriteName}") is var sprite && sprite)
            return sprite;
        Log.Error($"未找到Atlas：{atlasName}/{spriteName}\n你可能需要手动添加这个资源");
        return null;
    }

    public static Texture? GetTextureNotAtlas(string atlasName, string spriteName) =>
        GetSpriteNotAtlas(atlasName, spriteName) is var sprite && sprite ? sprite.Texture : null;

    /// <summary>Loads an atlas at its first use; a missing one is looked for again each time.</summary>
    static AtlasData? Find(string name, bool fromUResource)
    {
        if (AtlasList.TryGetValue(name, out var known) && known)
            return known;
        var path = "Atlas/" + name;
        var atlas = fromUResource ? UResources.Load<AtlasData>(path) : Resources.Load<AtlasData>(path);
        if (atlas)
            AtlasList[name] = atlas;
        return atlas;
    }
}
