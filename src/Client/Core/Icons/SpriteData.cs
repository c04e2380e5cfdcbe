namespace GameClient;

/// <summary>A picture that tables name by its number.</summary>
public sealed class SpriteData
{
    /// <summary>0 for the empty icon.</summary>
    public readonly int ID;
    public readonly string AtlasName = "";
    public readonly string SpriteName = "";

    public SpriteData() { }

    public SpriteData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        AtlasName = reader.GetValue<string>("AtlasName");
        SpriteName = reader.GetValue<string>("SpriteName");
    }

    /// <summary>Whether an atlas of the interface holds the sprite.</summary>
    public bool IsValid => AtlasName.Contains("UI_Atlas") && AtlasManager.GetSprite(AtlasName, SpriteName).Exists();
}
