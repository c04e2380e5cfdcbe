/*
 * Tells whether the player holds the price of a renewal on demand.
 */
namespace GameClient;

public enum ShopRefreshState
{
    NoCurrency,
    CanRefresh,
}
