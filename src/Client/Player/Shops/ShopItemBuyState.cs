/*
 * The answers of ShopItemInfo.GetBuyState, which tests them in this order.
 */
namespace GameClient;

public enum ShopItemBuyState
{
    SoldOut,
    NoCurrency,
    NeedBagRoom,
    CanBuy,
}
