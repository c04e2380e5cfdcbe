namespace GameClient;

/// <summary>What a platform tells about a payment.</summary>
public enum OrderResultCode
{
    None,
    NotSupport,
    OrderInitSuccess,
    OrderInitFailed,
    OrderSuccess,
    OrderFailed,
    ShowWaiting,
    CloseWaiting,
}
