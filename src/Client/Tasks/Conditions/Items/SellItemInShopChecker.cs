/*
 * Counts on Item_SellInShop, an event apart from SellItemsChecker's Item_Sell.
 */
namespace GameClient;

public sealed class SellItemInShopChecker() : CountingChecker(EventEnum.Item_SellInShop);
