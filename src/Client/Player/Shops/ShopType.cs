namespace GameClient;

/// <summary>The shops, each with goods and a money of its own.</summary>
public enum ShopType
{
    Normal = 1,
    Arena,
    Guild,
    Conquest,
    Mine,
    Glory,
}
