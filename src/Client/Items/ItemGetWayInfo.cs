namespace GameClient;

/// <summary>Where the player can win an item. The features that give it away write it down while they read their tables.</summary>
public partial class ItemGetWayInfo(ItemData data)
{
    public readonly ItemData Data = data;

    public readonly List<ShopType> DroppedShops = [];

    /// <summary>The numbers of the altars that may draw it.</summary>
    public readonly List<int> DroppedAltars = [];
    public readonly List<TaskMode> DroppedTasks = [];
    public bool DroppedInFirstPay, DroppedInLimitHero, DroppedInMallPackage, DroppedInSignIn, DroppedInImmortals, DroppedInRingTasks,
        DroppedInMoneyTree, DroppedInMine, DroppedInMaze, DroppedInWorldBoss;

    /// <summary>The boxes that may hold it.</summary>
    public readonly List<ItemData> DroppedRewardBoxs = [];
}
