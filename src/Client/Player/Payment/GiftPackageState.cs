/*
 * Lists the states of a gift package; GiftPackagePayStateMsg explains all but CanBuy.
 */
namespace GameClient;

public enum GiftPackageState
{
    Limited,
    Locked,
    NoOrder,
    PayNotEnable,
    IsPaying,
    CanBuy,
}
