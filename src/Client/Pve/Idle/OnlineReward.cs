using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The gifts for time online. They unfold from a button that tells when the next one is ready.</summary>
public sealed class OnlineReward : Singleton<OnlineReward>
{
    public Slider sliProgress;
    public RectPlace rectParent;
    public Text txtNext;

    /// <summary>The hidden template of one box.</summary>
    public OnlineRewardItem RewardItem;

    readonly List<OnlineRewardItem> itemList = [];
    List<OnlineRewardInfo> rewardList = [];

    /// <summary>Shows the module's current boxes, when the bar exists.</summary>
    public static void UpdateShown()
    {
        if (instance)
            instance.UpdateInfo();
    }

    protected override void OnEnabled()
    {
        Client.Timer.Repeat(this, 1, UpdateInfo);
        Refresh();
    }

    public void UpdateInfo()
    {
        rewardList = Client.Campaign.GetRewardInfoList();
        InstantiateItems();
        Refresh();
    }

    /// <summary>The boxes stand evenly apart; placed by their times, the early ones would cover each other.</summary>
    public void InstantiateItems()
    {
        for (var i = itemList.Count; i < rewardList.Count; i++)
        {
            var box = UI.CopyInstance(rectParent, RewardItem.Object);
            box.Place.LocalPosition = new(rectParent.Area.X + rectParent.Width * (i + 1) / rewardList.Count, RewardItem.Place.LocalPosition.Y);
            box.Active = true;
            itemList.Add(box.Get<OnlineRewardItem>()!);
        }
    }

    public void Refresh()
    {
        var online = Client.Campaign.AlreadyOnlineTime;
        var passed = 0f;
        var before = 0;
        for (var i = 0; i < Math.Min(rewardList.Count, itemList.Count); i++)
        {
            itemList[i].Init(rewardList[i]);
            passed += Maths.Step(before, rewardList[i].Data.Time, online);
            before = rewardList[i].Data.Time;
        }
        sliProgress.Value = passed / Math.Max(1, rewardList.Count);
        txtNext.Value = rewardList.Exists(box => box.CanGetReward) ? "可领取"
            : rewardList.Find(box => box.State == RewardState.Doing)?.GetLeftTimeString() ?? "在线";
    }

    /// <summary>A remote control comes to the first gift that is ready when they unfold.</summary>
    public void FocusReady()
    {
        var ready = itemList.Find(static box => box.Object.ActiveInTree && box.Worth == FirstChoice.Worth.Golden);
        if (FocusManager.Ins.Enable && ready)
            FocusManager.Ins.FocusDelayed(ready.Object.Get<FocusItem>());
    }

    /// <summary>Lists what all boxes hold.</summary>
    public void ShowRewards() => OnlineRewardDialog.Show(rewardList.ConvertAll(box => box.Reward));
}
