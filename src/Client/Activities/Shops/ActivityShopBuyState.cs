/*
 * Names the first obstacle GetBuyState finds, or CanBuy if none.
 */
namespace GameClient;

public enum ActivityShopBuyState
{
    SoldOut,
    NoCurrency,
    NeedVipLevel,
    CanBuy,
    PayNotEnabled,
    IsPaying,
    NeedBagRoom,
}
