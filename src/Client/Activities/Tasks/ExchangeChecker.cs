/*
 * Lets a task work as an exchange. SetTaskParam reads the cost, and OnInitTaskInfo supplies the
 * task, whose rewards are what the player gets. The number of exchanges made is a counter of the
 * task's statistics, and it is compared with TaskGoal. Exchange sends the request and applies the
 * reply to the counter, the bag and the gold.
 */
namespace GameClient;

/// <summary>Turns a task into an exchange: the items of its parameter buy its reward, as often as its goal allows.</summary>
public sealed class ExchangeChecker : TaskChecker
{
    public readonly List<ItemAmount> CostList = [];

    public TaskInfo? Info { get; private set; }
    public List<ItemAmount> GetList => Info?.Data.RewardList ?? [];

    public override int TaskProgress => GetStat<int>(StatKey);

    /// <summary>
    /// Task 12 counts under "12_Exchange". The key depends on Info, so progress is meaningful only
    /// after OnInitTaskInfo.
    /// </summary>
    string StatKey => $"{Info?.Data.ID}_Exchange";

    public override void SetTaskParam(string? paramStr) => CostList.AddRange(ItemAmount.ReadAmounts(JArray.Parse(paramStr)));
    public override void OnInitTaskInfo(TaskInfo info, JObject json) => Info = info;

    /// <summary>
    /// The limit is tested first: at 3 of 3 exchanges the answer is Limited, even when items are
    /// missing too.
    /// </summary>
    public ExchangeState GetExchangeState() =>
        TaskProgress >= TaskGoal ? ExchangeState.Limited
        : CostList.Exists(cost => cost.Data.NowAmount < cost.Amount) ? ExchangeState.NoItem
        : ExchangeState.CanExchange;

    public void Exchange(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (GetExchangeState() != ExchangeState.CanExchange)
        {
            onDone?.Invoke(false, null);
            return;
        }
        if (Info is not ActivityTaskInfo task)
        {
            Log.Error($"Not support exchange task in {Info?.Data.TaskMode}");
            onDone?.Invoke(false, null);
            return;
        }
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request(task.Address.Module, "Exchange", task.Address.Arguments, reply =>
        {
            // Written straight to Root and not through SetStat, because the number came from the
            // server and need not be reported back.
            TaskStat.Root[StatKey] = reply[0].AsInt();
            if (reply[1].AsBool())
                task.SetState(TaskState.Rewarded);
            rewards = GetList.ConvertAll(reward => new RewardItemInfo(reward));
            // The first list is applied without rewards to fill in; the second goes with the
            // rewards that onDone receives.
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), null);
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), rewards);
            // The gold values are optional and come as a pair after the first four entries.
            if (reply.Count > 4)
                Client.Me.Gold.SetValue(value: reply[4].AsLong(), restoreStart: reply[5].AsLong());
        }, success => onDone?.Invoke(success, rewards));
    }
}
