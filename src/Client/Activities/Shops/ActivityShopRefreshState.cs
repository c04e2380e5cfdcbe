/*
 * Holds GetRefreshState's two answers, which follow the shop's CanRefresh.
 */
namespace GameClient;

public enum ActivityShopRefreshState { NoCurrency, CanRefresh }
