/*
 * Represents one chest with its score, rewards and state, and claims the rewards from the server.
 * Setting State refreshes the chest's mark, whose parent is the mark of ModLimitHero, so a chest
 * that becomes Completed is signalled there.
 */
namespace GameClient;

/// <summary>A chest of the limited hero summons, which opens at a score.</summary>
public sealed class PackageRewardItem
{
    public readonly int ID;
    public readonly int Score;
    public readonly string SpriteNormal;
    public readonly string SpriteOpen;
    public readonly List<ItemAmount> RewardItems;
    public readonly NotifyMark NotifyMark = new();

    public PackageRewardItem(int id, int score, int spriteID, List<ItemAmount> items, RewardState state)
    {
        ID = id;
        Score = score;
        SpriteNormal = $"Icon_UI_Chest_Normal_{spriteID}";
        SpriteOpen = $"Icon_UI_Chest_Open_{spriteID}";
        RewardItems = items;
        // The parent must be set first, because assigning State below already changes the mark.
        NotifyMark.SetParentNotify(Client.LimitHero.NotifyMark);
        State = state;
    }

    public RewardState State
    {
        get;
        set
        {
            field = value;
            CheckNotify();
        }
    }

    public bool CanGetReward => State == RewardState.Completed;

    public void CheckNotify() => NotifyMark.ChangeNotify(CanGetReward);
    public List<RewardItemInfo> GetRewards() => RewardItems.ConvertAll(item => new RewardItemInfo(item));

    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        // Only a Completed chest is claimed; in another state the callback gets false and nothing
        // is sent.
        if (!CanGetReward)
        {
            onDone?.Invoke(false, null);
            return;
        }
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("Mall", "GetLimitHeroReward", [Client.LimitHero.LimitHeroInfo!.ID, ID], reply =>
        {
            // The rewards come from the chest's own list, since the reply supplies just the bag
            // amounts. Each claim builds new reward objects for the bag update and the callback.
            rewards = GetRewards();
            State = RewardState.Rewarded;
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
        }, success => onDone?.Invoke(success, rewards));
    }
}
