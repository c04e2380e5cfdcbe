namespace GameClient;

/// <summary>What the player has just received of an item.</summary>
public class RewardItemInfo(ItemData data, int amount) : ItemAmount(data, amount);
