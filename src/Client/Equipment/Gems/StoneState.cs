namespace GameClient;

public enum StoneState
{
    Lock,
    Open,
    Inlay,

    /// <summary>The socket holds a gem, and the player has all that its upgrade costs.</summary>
    CanUpdate,
}
