namespace GameClient;

/// <summary>The shops, each with its own goods and currency.</summary>
public enum ShopType
{
    Normal = 1,
    Arena,
    Guild,
    Conquest,
    Mine,
    Glory,
}
