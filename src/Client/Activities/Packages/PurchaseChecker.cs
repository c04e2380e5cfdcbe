namespace GameClient;

/// <summary>Turns a task into something sold for real money: its parameter is the price, its goal how often it may be bought.</summary>
public abstract class PurchaseChecker(OrderType type, string orderAction) : TaskChecker
{
    public TaskInfo? Info { get; private set; }

    /// <summary>Null when the order table has no row for the price.</summary>
    public PayOrderData? OrderData { get; private set; }

    /// <summary>The purchases that the server has confirmed.</summary>
    public override int TaskProgress => GetStat<int>(StatKey);

    string StatKey => $"{Info?.Data.ID}_{type}";

    protected GiftPackageState State =>
        Info?.State == TaskState.Locked ? GiftPackageState.Locked
        : TaskProgress >= TaskGoal ? GiftPackageState.Limited
        : OrderData is null ? GiftPackageState.NoOrder
        : !Client.IAP.IsPayable(OrderData.Price) ? GiftPackageState.PayNotEnable
        : Client.IAP.PayPlugin.IsPaying ? GiftPackageState.IsPaying
        : GiftPackageState.CanBuy;

    public override void SetTaskParam(string? paramStr) =>
        OrderData = Client.IAP.GetOrderByTypeAndPrice(type, int.Parse(paramStr!))?.Data;

    public override void OnInitTaskInfo(TaskInfo info, JObject json) => Info = info;

    /// <param name="onDone">Whether the server has answered, and the order to pay.</param>
    public void RequestOrder(Action<bool, PayOrderReq?> onDone)
    {
        if (Info is not ActivityTaskInfo { Data.TaskMode: TaskMode.ActivityTask or TaskMode.ActivityDailyTask } task)
        {
            Log.Error($"Not Support {type} Task in {Info?.Data.TaskMode}");
            onDone(false, null);
            return;
        }
        Client.IAP.RequestOrder("Activity", orderAction, [task.Activity.ID, task.Data.ID], $"[Client] {type} OrderID={{0}} Not Found!", onDone);
    }

    /// <summary>Orders and pays; the caller then asks the server for the goods.</summary>
    protected void Purchase(Action onPaid, Action onFailed)
    {
        if (State == GiftPackageState.CanBuy)
            Client.IAP.Pay(RequestOrder, paid => (paid ? onPaid : onFailed)());
        else
            onFailed();
    }

    /// <summary>Takes over what the server has delivered and returns the number of new purchases.</summary>
    internal int Settle(int count, bool isRewarded)
    {
        var bought = count - TaskProgress;
        TaskStat.Root[StatKey] = count;
        if (isRewarded)
            Info!.SetState(TaskState.Rewarded);
        if (bought > 0 && OrderData != null)
            Client.EventMgr.SendEvent(EventEnum.System_ActivityPaied, OrderData.ID, bought);
        return bought;
    }
}
