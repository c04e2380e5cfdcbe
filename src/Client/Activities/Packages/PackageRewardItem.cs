/*
 * Holds a chest's score, sprites, rewards and state, and claims it from the server. The notify
 * mark follows State: it is set while the reward can be taken and cleared once a claim is
 * answered.
 */
namespace GameClient;

/// <summary>A chest of the limited hero's summon, which opens at a score.</summary>
public sealed class PackageRewardItem
{
    public readonly int ID;
    public readonly int Score;
    public readonly string SpriteNormal;
    public readonly string SpriteOpen;
    public readonly List<ItemAmount> RewardItems;
    public readonly NotifyMark NotifyMark = new();
    public RewardState State;

    public PackageRewardItem(int id, int score, int spriteID, List<ItemAmount> items, RewardState state)
    {
        ID = id;
        Score = score;
        SpriteNormal = $"Icon_UI_Chest_Normal_{spriteID}";
        SpriteOpen = $"Icon_UI_Chest_Open_{spriteID}";
        RewardItems = items;
        State = state;
        // TODO(paid activities): NotifyMark.SetParentNotify with the mark of ModLimitHero
        CheckNotify();
    }

    public bool CanGetReward => State == RewardState.Completed;

    // TODO(paid activities): the id of ModLimitHero's current activity
    static int? ActivityID => null;

    /// <summary>
    /// State is a public field and does not move the mark by itself, so call this after changing
    /// it.
    /// </summary>
    public void CheckNotify() => NotifyMark.ChangeNotify(CanGetReward);

    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (!CanGetReward)
        {
            onDone?.Invoke(false, null);
            return;
        }
        // Filled by the reply callback and read by the final one; it stays null if no reply was
        // handled, and the caller then gets null rewards.
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("Mall", "GetLimitHeroReward", [ActivityID, ID], reply =>
        {
            rewards = RewardItems.ConvertAll(item => new RewardItemInfo(item));
            // Must come before CheckNotify, which derives the mark from it; it also makes a
            // further GetReward fail at once.
            State = RewardState.Rewarded;
            CheckNotify();
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
        }, success => onDone?.Invoke(success, rewards));
    }
}
