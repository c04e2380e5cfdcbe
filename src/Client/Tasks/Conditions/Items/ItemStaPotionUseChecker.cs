/*
 * Counts on Item_StaPotion_Use and leaves the amount to its base class.
 */
namespace GameClient;

public sealed class ItemStaPotionUseChecker() : CountingChecker(EventEnum.Item_StaPotion_Use);
