namespace GameClient;

/// <summary>The results that the live stream reports.</summary>
public enum AnchorResultCode
{
    None,
    NotSupport,
    AnchorInitSuccess,
    AnchorInitFailed,

    /// <summary>The stream is showing.</summary>
    AnchorSuccess,
    AnchorFailed,

    /// <summary>The player has closed it.</summary>
    AnchorClose,
}
