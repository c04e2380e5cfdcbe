namespace GameClient;

public enum TurntableBuyState
{
    SoldOut,
    NoCurrency,
    OutDate,
    PayNotEnabled,
    IsPaying,
    NeedVipLevel,
    CanBuy,

    /// <summary>There is no turntable, or it has no prices.</summary>
    None,
}
