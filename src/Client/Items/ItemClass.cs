namespace GameClient;

/// <summary>The groups of items. Some have a bag of their own.</summary>
public enum ItemClass
{
    Other = -1,
    All,
    Currency,
    Consumable,
    Material,
    SpiritStone,
    Equipment,
    Hero,
    Artifact,
}
