namespace GameClient;

/// <summary>What an opened chest gave. Both lists are empty until the reply has come.</summary>
public sealed class ChestLoot
{
    public List<RewardItemInfo> Rewards { get; private set; } = [];

    /// <summary>The items that wait for room in the bag. Empty when this chest has added none, so that the player is not asked again and again.</summary>
    public List<ItemAmount> Held { get; private set; } = [];

    /// <summary>Reads the three elements of the reply and applies them to the bag.</summary>
    public void Receive(JToken rewards, JToken bagChanges, JToken held)
    {
        Rewards = RewardItemInfo.ReadRewards(rewards.AsArray());
        Client.Bag.ApplyItemAmount(bagChanges.GetArray(), Rewards);
        var before = CountHeld();
        Client.Bag.ApplyBagCache(held.GetArray());
        if (CountHeld() > before)
            Held = [.. Client.Bag.GetCache()];
    }

    static long CountHeld() => Client.Bag.GetCache().Sum(static item => (long)item.Amount);
}
