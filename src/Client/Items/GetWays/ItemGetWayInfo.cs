namespace GameClient;

/// <summary>The sources of an item. Features register themselves here while they read their tables.</summary>
public class ItemGetWayInfo(ItemData data)
{
    public readonly ItemData Data = data;

    /// <summary>The stages that list the item as a drop.</summary>
    public readonly List<CampaignData> DroppedCampaigns = [];
    public readonly List<TrialData> DroppedTrials = [];
    public readonly List<ShopType> DroppedShops = [];
    public readonly List<ActivityShopInfo> DroppedActivityShops = [];

    /// <summary>The ids of the altars that can yield the item.</summary>
    public readonly List<int> DroppedAltars = [];
    public readonly List<TaskMode> DroppedTasks = [];
    public readonly List<ActivityInfoBase> DroppedActivityTasks = [];

    /// <summary>Sub-activities of the carnival.</summary>
    public readonly List<ActivityInfo> DroppedCarnival = [];
    public bool DroppedInFirstPay, DroppedInLimitHero, DroppedInMallPackage, DroppedInSignIn, DroppedInImmortals, DroppedInRingTasks,
        DroppedInMoneyTree, DroppedInMine, DroppedInMaze, DroppedInWorldBoss;

    /// <summary>The boxes that may hold it.</summary>
    public readonly List<ItemData> DroppedRewardBoxs = [];

    /// <summary>Whether the player finds the item there. A daily task of a feature that opens later is not listed yet.</summary>
    bool IsListed(TaskMode mode) => mode != TaskMode.DailyTask || Client.Task.Any(task =>
        task.Data.TaskMode == mode && Client.Me.Level >= task.Data.RequireLevel && task.Data.RewardList.Exists(reward => reward.Data == Data));

    /// <summary>Returns one row for each source.</summary>
    public List<IItemGetWay> GetWayList()
    {
        List<IItemGetWay> ways = [];
        if (DroppedCampaigns.Count > 0)
            ways.Add(new ItemGetWayCampaign(DroppedCampaigns));
        if (DroppedTrials.Count > 0)
            ways.Add(new ItemGetWayTrial(DroppedTrials));
        ways.AddRange(DroppedShops.Select(shop => new ItemGetWayShop(Data, shop)));
        ways.AddRange(DroppedActivityShops.Select(shop => new ItemGetWayActivityShop(Data, shop)));
        ways.AddRange(DroppedAltars.Select(altar => new ItemGetWayAltar(altar)));
        ways.AddRange(DroppedTasks.Where(IsListed).Select(mode => new ItemGetWayTask(mode)));
        // An activity that has nothing left to give is no longer listed.
        if (DroppedActivityTasks.FindAll(activity => activity.IsShow) is { Count: > 0 } activities)
            ways.Add(new ItemGetWayActivity(activities));
        ways.AddRange(DroppedCarnival.Select(activity => new ItemGetWayCarnival(activity)));
        Add<ItemGetWayFirstPay>(DroppedInFirstPay && Client.Activity.GetActivityList(ActivityType.FirstPay).Count > 0);
        Add<ItemGetWayLimitHero>(DroppedInLimitHero && Client.LimitHero.LimitHeroInfo is { IsShow: true });
        Add<ItemGetWayMallPackage>(DroppedInMallPackage);
        Add<ItemGetWaySignIn>(DroppedInSignIn);
        Add<ItemGetWayMoneyTree>(DroppedInMoneyTree);
        if (DroppedInImmortals)
            ways.Add(new ItemGetWayImmortalTask(Data));
        if (DroppedInRingTasks)
            ways.Add(new ItemGetWayRingTask(Data));
        Add<ItemGetWayMine>(DroppedInMine);
        Add<ItemGetWayMaze>(DroppedInMaze);
        Add<ItemGetWayWorldBoss>(DroppedInWorldBoss);
        ways.AddRange(DroppedRewardBoxs.Select(box => new ItemGetWayRewardBox(box)));
        return ways;

        void Add<T>(bool gives) where T : IItemGetWay, new()
        {
            if (gives)
                ways.Add(new T());
        }
    }
}
