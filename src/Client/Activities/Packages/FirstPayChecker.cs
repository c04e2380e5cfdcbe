namespace GameClient;

/// <summary>
/// Counts paid orders of at least the price in its parameter. An order counts once, for the dearest tier of the first recharge that
/// it reaches and that is not full, so all these conditions share one listener.
/// </summary>
public sealed class FirstPayChecker : TaskChecker
{
    /// <summary>The lowest price by task id.</summary>
    [PerAccount] static readonly Dictionary<int, int> FirstPayDic = [];

    int amount;

    static IEnumerable<TaskInfo> Tiers => Client.Activity.GetActivityByType(ActivityType.FirstPay)?.TaskList.Values ?? Enumerable.Empty<TaskInfo>();

    public override int TaskProgress => GetStat<int>(StatKey(amount));
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.System_OrderPaied];

    public override void SetTaskParam(string? paramStr) => amount = int.Parse(paramStr!);
    public override void OnInitTaskInfo(TaskInfo info, JObject json) => FirstPayDic[info.Data.ID] = amount;
    public override void OnEvent(EventEnum eventType, object[] args) => CountOrder(eventType, args);

    protected override void OnEnable()
    {
        // A sign-out drops all listeners, so the shared one is registered anew each time.
        Client.EventMgr.RemoveListener(EventEnum.System_OrderPaied, CountOrder);
        Client.EventMgr.AddListener(EventEnum.System_OrderPaied, CountOrder);
    }

    protected override void OnDisable()
    {
        if (!Tiers.Any(tier => tier.State == TaskState.Doing))
            Client.EventMgr.RemoveListener(EventEnum.System_OrderPaied, CountOrder);
    }

    static string StatKey(int price) => $"FirstPay_{price}";

    static void CountOrder(EventEnum eventType, object[] args)
    {
        if (args is not [int orderID, ..] || Client.IAP[orderID] is not { } order)
            return;
        var tier = Tiers.Where(task => FirstPayDic.TryGetValue(task.Data.ID, out var price) && price <= order.Data.Price && task.Progress < task.Goal)
            .MaxBy(task => FirstPayDic[task.Data.ID]);
        if (tier is null)
            return;
        tier.TaskChecker.SetStat(StatKey(FirstPayDic[tier.Data.ID]), tier.Progress + 1);
        tier.TaskChecker.Check();
    }
}
