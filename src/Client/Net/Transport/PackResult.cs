namespace ZorvPlugin.Pack;

/// <summary>How a request to the game server ended. Each one ends exactly once.</summary>
public enum PackResult
{
    /// <summary>It has not ended yet.</summary>
    Pending,

    /// <summary>The server has carried it out.</summary>
    Done,

    /// <summary>The server has answered with an error and changed nothing.</summary>
    Refused,

    /// <summary>There was no readable answer, so the server may or may not have carried it out.</summary>
    Lost,
}
