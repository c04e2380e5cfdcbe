/*
 * Names the results of GetBuyState, which reports only the first obstacle.
 */
namespace GameClient;

public enum MallBuyState
{
    SoldOut,
    NoCurrency,
    NeedVipLevel,
    OutDate,
    CanBuy,
    PayNotEnabled,
    IsPaying,
    NeedBagRoom,
}
