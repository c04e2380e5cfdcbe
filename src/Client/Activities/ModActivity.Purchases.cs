namespace GameClient;

public partial class ModActivity
{
    /// <summary>Collects the gift packages that are paid.</summary>
    /// <param name="onDone">The rewards are null when there was nothing to collect.</param>
    public void GetGiftPackageReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        Client.IAP.VerifyOrder(null);
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("Activity", "GetGiftPackageReward", null, reply =>
        {
            if (reply[0].GetObject() is not { Count: > 0 } activities)
                return;
            rewards = [];
            foreach (var activity in activities)
                foreach (var package in activity.AsObject())
                {
                    if (FindTask(Number(activity), Number(package)) is not { TaskChecker: PurchaseChecker checker } task)
                        continue;
                    // A package that was ordered last week does not count in this one, but the player gets it.
                    var delivered = package.AsArray().Count > 2 ? package[2].AsInt() : 0;
                    var bought = Math.Max(checker.Settle(count: package[0].AsInt(), isRewarded: package[1].AsBool()), delivered);
                    if (bought > 0)
                        rewards.AddRange(task.Data.RewardList.Select(reward => new RewardItemInfo(reward.Data, reward.Amount * bought)));
                }
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
        }, success => onDone?.Invoke(success, rewards));

        static int Number(JToken member) => int.Parse(member.Name!);
    }

    /// <summary>Collects the growth funds that are paid.</summary>
    /// <param name="onDone">Whether the server has answered, and whether there was a fund.</param>
    public void GetGrowthFundReward(Action<bool, bool>? onDone)
    {
        Client.IAP.VerifyOrder(null);
        var rewarded = false;
        Client.DataPack.Request("Activity", "GetGrowthFundReward", null, reply =>
        {
            foreach (var fund in reply[0].OptArray())
            {
                rewarded = true;
                if (FindTask(activityID: fund[0].AsInt(), taskID: fund[1].AsInt())?.TaskChecker is PurchaseChecker checker)
                    checker.Settle(checker.TaskProgress + 1, isRewarded: fund[2].AsBool());
            }

            // A server may add what else the payment has changed, such as the VIP level.
            if (reply.Count > 1)
                Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
        }, success => onDone?.Invoke(success, rewarded));
    }

    TaskInfo? FindTask(int activityID, int taskID) => this[activityID]?.GetTaskInfo(taskID);
}
