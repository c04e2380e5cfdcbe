/*
 * Counts refreshes of ordinary and activity shops together in one checker.
 */
namespace GameClient;

public sealed class ShopRefreshChecker() : CountingChecker(EventEnum.Shop_RefreshItem, EventEnum.ActivityShop_RefreshItem);
