/*
 * Holds one box of the online-time cycle, built from JSON, and works out from the campaign's
 * online time whether it can be taken. Being ready is computed at each read, so State and the
 * countdown need no update, while the red dot changes only when CheckNotify or Discard is called.
 * GetReward claims the box and then updates either this box or the whole cycle.
 */
namespace GameClient;

/// <summary>A box of the current cycle, which can be taken once after a fixed time online.</summary>
public class OnlineRewardInfo
{
    public readonly NotifyMark NotifyMark = new();
    public readonly int ID;
    public readonly OnlineRewardData Data;
    public readonly ItemAmount Reward;

    RewardState state;

    public OnlineRewardInfo(JObject json)
    {
        ID = json["BoxID"].OptInt(0);
        Data = Client.Campaign.GetOnlineRewardData(ID)!;
        Reward = new(json["ID"].OptInt(0), json["Amount"].OptInt(0));
        state = json["Rewarded"].OptBool(false) ? RewardState.Rewarded : RewardState.Doing;
        NotifyMark.SetParentNotify(Client.Campaign.OnlineRewardNotify);
    }

    /// <summary>Follows the clock until the box is taken.</summary>
    public RewardState State
    {
        get => state == RewardState.Rewarded ? state : GetLeftTime() == 0 ? RewardState.Completed : RewardState.Doing;
        set => state = value;
    }

    public bool CanGetReward => State == RewardState.Completed;
    public OnlineRewardInfo? PrevInfo => Client.Campaign.GetRewardInfoDicByIndex().GetValueOrDefault(ID - 1);

    /// <summary>
    /// Stopping at 0 matters, because State takes exactly 0 as ready. With a Time of 600, 450
    /// seconds online leave 150, and 700 leave 0.
    /// </summary>
    public long GetLeftTime() => Math.Max(0, Data.Time - Client.Campaign.AlreadyOnlineTime);

    public string GetLeftTimeString()
    {
        var left = TimeSpan.FromSeconds(GetLeftTime());
        // The hours are the total, not the part within a day: 150 seconds give 02:30, and 90000
        // give 25:00:00.
        return left.TotalHours < 1 ? $"{left.Minutes:D2}:{left.Seconds:D2}" : $"{(int)left.TotalHours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
    }

    public void CheckNotify() => NotifyMark.ChangeNotify(CanGetReward);

    /// <summary>Puts the red dot out, when the box is replaced.</summary>
    internal void Discard() => NotifyMark.ChangeNotify(false);

    public void GetReward(Action<bool, List<RewardItemInfo>>? onDone)
    {
        // Declared outside the request because the reply fills it and the completion callback
        // hands it on; it is still empty if no reply was handled.
        List<RewardItemInfo> rewards = [];
        Client.DataPack.Request("Campaign", "OnlineReward", [ID], reply =>
        {
            var campaign = Client.Campaign;
            var cycleStart = reply[0].AsLong();
            // A later start than the known one means that a new cycle has begun, so this box is
            // not marked as taken in that case.
            if (cycleStart > campaign.OnlineStartTime)
            {
                campaign.ClearOnlineRewardState();
                campaign.OnlineStartTime = cycleStart;
            }
            else
                state = RewardState.Rewarded;
            rewards = RewardItemInfo.ReadRewards(reply[1].OptArray());
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), rewards);
            // Asked only after the state has changed above, so that taking the last box counts.
            // The bar is redrawn when the refresh calls back.
            if (campaign.IsGetAllOnlineRewards)
                campaign.RefreshOnlineReward(_ => GameUI.OnlineReward.UpdateShown());
            Client.EventMgr.SendEvent(EventEnum.Game_Campaign_GetHookBoxReward, Data.ID);
        }, success => onDone?.Invoke(success, rewards));
    }
}
