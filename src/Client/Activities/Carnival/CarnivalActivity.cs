namespace GameClient;

/// <summary>The event of the opening days. After its end, each task reward that was taken earns one of the main reward.</summary>
public sealed class CarnivalActivity : ActivityInfoBase
{
    public readonly List<CarnivalDayActivity> DayActivites = [];
    public readonly ItemAmount ItemReward;

    /// <summary>The number of all tasks.</summary>
    public readonly int taskGoal;

    /// <summary>The number of tasks whose reward was taken.</summary>
    public int TaskProgress;
    public bool HasGetReward;

    public CarnivalActivity(JObject json)
    {
        InitInfo(json);
        Type = ActivityType.Carnival;
        ItemReward = new ItemAmount(json["ItemID"].AsInt(), 0);
        foreach (var entry in json["List"].OptObject())
        {
            var day = new CarnivalDayActivity(this, entry.AsObject());
            taskGoal += day.ActivityInfos.Sum(activity => activity.TaskList.Count);
            DayActivites.Add(day);
            ExecLua(); // The script runs once for each day and finds the days up to that one.
        }
    }

    public IEnumerable<ActivityInfo> SubActivities => DayActivites.SelectMany(day => day.ActivityInfos);

    /// <summary>The latest day that has begun; the first day while the carnival is not running.</summary>
    public CarnivalDayActivity? LastDayActivity => DayActivites.FindLast(day => day.CanShow()) ?? DayActivites.FirstOrDefault();

    public ItemAmount NowReward => new(ItemReward.Data, TaskProgress);
    public bool CanGetReward => Now > EndTime && !HasGetReward && TaskProgress > 0;

    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (!CanGetReward)
        {
            onDone?.Invoke(false, null);
            return;
        }
        List<RewardItemInfo> rewards = [];
        Client.DataPack.Request("Carnival", "GetMainReward", [ID], reply =>
        {
            var changes = reply[0].AsArray();
            foreach (var change in changes)
            {
                var item = Client.Item[change[0].AsInt()]!;
                rewards.Add(new RewardItemInfo(item, change[1].AsInt() - item.NowAmount));
            }
            Client.Bag.ApplyItemAmount(changes, rewards);
            HasGetReward = true;
        }, success => onDone?.Invoke(success, rewards));
    }
}
