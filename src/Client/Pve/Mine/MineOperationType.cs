namespace GameClient;

public enum MineOperationType
{
    None,
    /// <summary>A free slot was taken. Only the log uses it.</summary>
    Get,
    Occupy,
    /// <summary>Robs a share of the holder's yield.</summary>
    Attack,
    /// <summary>The player's slot was attacked. Only the log uses it.</summary>
    Defend,
}
