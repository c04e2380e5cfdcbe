namespace GameClient;

/// <summary>Players use an item to raise their devotion. The total of all players climbs past the goals of the activity's tasks.</summary>
public class ModDevotionValue : ClientModule
{
    /// <summary>Lit while the player holds devotion items.</summary>
    public readonly NotifyMark NotifyMark = new();

    OrderedDictionary<int, List<ItemAmount>>? RewardDic;

    public BagItemInfo DevotionItem => Client.Bag.AcquireItemInfo(Client.Item.FindItemByType(ItemType.DevotionItem)!.ID)!;
    public ActivityInfo? DevotionActivity => Client.Activity.GetActivityByType(ActivityType.Devotion);

    /// <summary>The total of all players, as last reported.</summary>
    public int ShowDevotionValue { get; private set; }
    public int PlayerDevotionValue { get; private set; }

    /// <summary>The rewards by threshold, in the order of the activity's tasks; empty while there is no activity.</summary>
    public OrderedDictionary<int, List<ItemAmount>> DevotionRewards => DevotionActivity is not { } activity ? RewardDic ?? []
        : RewardDic ??= new(activity.TaskList.Values.DistinctBy(task => task.Data.TaskGoal)
            .Select(task => KeyValuePair.Create(task.Data.TaskGoal, task.Data.RewardList)));

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Activity.DevotionValue");

    /// <summary>Without a cache the activity is known only after the first query.</summary>
    public override void CheckNotify()
    {
        if (DevotionActivity is not { } activity)
            return;
        NotifyMark.SetParentNotify(activity.NotifyMark);
        NotifyMark.ChangeNotify(DevotionItem.Amount > 0);
    }

    /// <summary>Fetches the total and then the player's value.</summary>
    /// <param name="onDone">It is called only when the total has arrived.</param>
    public void GetShowDevotionValue(Action<bool, int>? onDone) => Client.DataPack.Request("DevotionValue", "GetShowDevotionValue", null, reply =>
    {
        ShowDevotionValue = reply[0].AsInt();
        GetPlayerDevotionValue(_ => onDone?.Invoke(true, ShowDevotionValue));
    });

    public void GetPlayerDevotionValue(Action<bool>? onDone) =>
        Client.DataPack.Request("DevotionValue", "GetPlayerDevotionValue", null, reply => PlayerDevotionValue = reply[0].AsInt(), onDone);

    public void GetDevotionValueBoard(Action<bool, List<IPlayerLeader>?>? onDone)
    {
        List<IPlayerLeader>? rows = null;
        Client.DataPack.Request("DevotionValue", "GetDevotionValueBoard", null,
            reply => rows = LeaderRows.Read(reply[0], () => new DevotionValueLeaderInfo()), success => onDone?.Invoke(success, rows));
    }

    /// <param name="onDone">Whether it succeeded, and the devotion gained. It is not called when the player holds too few items.</param>
    public void UseDevotionValueTool(int count, Action<bool, int>? onDone)
    {
        if (DevotionItem.Amount < count)
            return;
        var gain = 0;
        Client.DataPack.Request("Bag", "UseDevotionValueTool", [count], reply =>
        {
            DevotionItem.SetAmount(reply[0].AsInt(), null);
            gain = reply[1].AsInt() - PlayerDevotionValue;
            PlayerDevotionValue += gain;
            Client.EventMgr.SendEvent(EventEnum.Activity_Devotion);
        }, success => onDone?.Invoke(success, gain));
    }

    public override void ResetInfo()
    {
        NotifyMark.Reset();
        RewardDic = null;
        ShowDevotionValue = PlayerDevotionValue = 0;
    }
}
