namespace GameClient;

/// <summary>The three races, and a value for heroes of no race.</summary>
public enum EthincType
{
    None,
    Human,
    Monster,
    Immortal,
}
