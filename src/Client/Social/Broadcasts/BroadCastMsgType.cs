namespace GameClient;

public enum BroadCastMsgType
{
    /// <summary>The client repeats it at an interval inside a time window.</summary>
    System = 1,

    /// <summary>Shown once, then kept as history.</summary>
    Player = 2,
}
