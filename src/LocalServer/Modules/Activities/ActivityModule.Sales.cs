using Server.Game;

namespace Server.Modules;

sealed partial class ActivityModule
{
    public object?[] RequestGiftPackageOrder(int activity, int task) => Order(OrderType.GiftPackage, activity, task);
    public object?[] RequestGrowthFundOrder(int activity, int task) => Order(OrderType.GrowthFund, activity, task);

    /// <summary>[{activity: {task: [purchases, is it sold out, packages delivered now]}}, changes]</summary>
    public object?[] GetGiftPackageReward()
    {
        var delivered = new JsonObject();
        foreach (var order in TakePaidOrders(OrderType.GiftPackage))
        {
            var (activity, task, count, isSoldOut) = Deliver(order);
            var packages = delivered.Object(activity.Key());
            packages[task.Key()] = new JsonArray(count, isSoldOut, packages[task.Key()].At(2).Int() + 1);
        }
        return [delivered, Changes()];
    }

    /// <summary>[[[activity, task, is it sold out] …], changes]</summary>
    public object?[] GetGrowthFundReward()
    {
        var delivered = TakePaidOrders(OrderType.GrowthFund).ConvertAll(Deliver);
        return [delivered.Select(fund => new object[] { fund.Activity, fund.Task, fund.IsSoldOut }), Changes()];
    }

    /// <summary>[row of the order table, number of the order, price, extra data for the platform]</summary>
    object?[] Order(OrderType type, int activity, int task)
    {
        var (round, entry, progress) = FindTask(activity, task);
        if (entry["TaskType"].Text() != $"{type}")
            Fail(Code.BadRequest);
        var left = entry["TaskGoal"].Int() - progress.Object("Stat")[SalesCounter(entry)].Long();
        var row = OrderRow(type, long.Parse(entry["TaskParam"].Text()));
        var (number, price) = PlaceOrder(row, goods: new() { ["Activity"] = activity, ["Round"] = round.Start, ["Task"] = entry.DeepClone() }, left: left);
        return [row.ID, number, price, Nothing];
    }

    /// <summary>The order carries its task, so that what is paid is delivered even after the activity has ended.</summary>
    (int Activity, int Task, long Count, bool IsSoldOut) Deliver(PaidOrder order)
    {
        var activity = order.Goods["Activity"].Int();
        var task = order.Goods["Task"]!;
        Give(Pair.List(task["Reward"]));
        Give(ItemKind.VipExp, order.VipExp);

        var round = Rounds.FirstOrDefault(round => round.ID == activity);
        var progress = round is null ? [] : ProgressOf(round, task);
        // What was ordered in an earlier round leaves this one's stock as it is.
        var count = progress.Object("Stat").Count(SalesCounter(task), round?.Start == order.Goods["Round"].Long() ? 1 : 0);
        var isSoldOut = count >= task["TaskGoal"].Int();
        if (isSoldOut)
            progress.Object("Reward")[task["ID"].Int().Key()] = true;
        return (activity, task["ID"].Int(), count, isSoldOut);
    }
}
