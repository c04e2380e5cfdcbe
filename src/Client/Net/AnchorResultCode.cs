namespace GameClient;

/// <summary>What the live stream tells.</summary>
public enum AnchorResultCode
{
    None,
    NotSupport,
    AnchorInitSuccess,
    AnchorInitFailed,

    /// <summary>It shows.</summary>
    AnchorSuccess,
    AnchorFailed,

    /// <summary>The player has closed it.</summary>
    AnchorClose,
}
