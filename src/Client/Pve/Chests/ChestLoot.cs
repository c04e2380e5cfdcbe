namespace GameClient;

/// <summary>What an opened chest gave. Both lists are empty until the reply has come.</summary>
public sealed class ChestLoot
{
    public List<RewardItemInfo> Rewards { get; private set; } = [];

    /// <summary>The items for which the bag had no room.</summary>
    public List<ItemAmount> Held { get; private set; } = [];

    /// <summary>Reads the three elements of the reply and applies them to the bag.</summary>
    public void Receive(JToken rewards, JToken bagChanges, JToken held)
    {
        Rewards = RewardItemInfo.ReadRewards(rewards.AsArray());
        Client.Bag.ApplyItemAmount(bagChanges.GetArray(), Rewards);
        Client.Bag.ApplyBagCache(held.GetArray());
        Held = ItemAmount.ReadAmounts(held.OptArray());
    }
}
