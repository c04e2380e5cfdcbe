/*
 * Pairs a chest definition with its slot and claim state, and claims the reward from the server.
 */
namespace GameClient;

/// <summary>A chest of the player's grade.</summary>
public class GloryChestInfo(GloryChestData data, int index, GloryChestState state)
{
    public readonly GloryChestData Data = data;
    /// <summary>The slot, from 1.</summary>
    public readonly int Index = index;
    public GloryChestState State = state;

    public bool CanGetReward => State == GloryChestState.UnLocked;

    /// <param name="onDone">Gets an empty list on failure.</param>
    public void GetReward(Action<bool, List<RewardItemInfo>>? onDone)
    {
        List<RewardItemInfo> rewards = [];
        // The server counts slots from 0, so slot 1 is sent as 0. The callback reads the captured
        // rewards variable, which the success handler replaces; on failure it still holds the
        // empty list.
        Client.DataPack.Request("Glory", "GetReward", [Client.Glory.season, Index - 1], reply =>
        {
            State = GloryChestState.Rewarded;
            Client.System.DailyValue[$"GloryChest_{Index}"] = true;
            rewards = RewardItemInfo.ReadRewards(reply[0].OptArray());
            Client.Bag.ApplyItemAmount(reply[1].AsArray(), rewards);
        }, success => onDone?.Invoke(success, rewards));
    }
}
