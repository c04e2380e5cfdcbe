namespace GameClient;

/// <summary>The three peoples, and those who belong to none.</summary>
public enum EthincType
{
    None,
    Human,
    Monster,
    Immortal,
}
