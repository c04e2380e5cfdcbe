/*
 * Runs the weekly chain of ring tasks: three are offered, one is started for gold, and its reward
 * moves the player on to the next ring. Rewards are rolled when an offer is made and stored beside
 * it, so the ring must be set before Offer is called. Info holds the task under way and is empty
 * when there is none, which StartTask and CheckWeek rely on. Stat holds the counters of that task,
 * fed by SetTaskStat and DevoteItem and read by IsDone.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>
/// Rings are numbered from 1 through the week, in rounds of ten. A ring that has no reward lines of its own pays those of ring 0.
/// </summary>
sealed class RingTaskModule : Module
{
    const int Offered = 3;
    const int Round = 10;
    const double BonusChance = .35;
    const int Doing = 1;
    const int Completed = 2;

    JsonObject Rings => Me.State.Object("RingTask");
    JsonObject Info => Rings.Object("Info");
    JsonObject Stat => Rings.Object("Stat");
    int Ring => Rings["WeekCount"].Int();

    protected internal override void OnNewPlayer()
    {
        // Ring 0 would look up the fallback lines only, since (0 - 1) % 10 + 1 is 0, so the count
        // starts at 1 at least.
        Rings["WeekCount"] = Math.Max(1, Ring);
        Me.Notes["RingWeek"] = Me.Day.Week;
    }

    protected internal override void OnGrown()
    {
        Rings["WeekCount"] = 12;
        Me.Today["RingTodayCount"] = 2;
        // Comes after WeekCount, because the rewards are rolled for the ring that is set at this
        // moment.
        Offer(Tables["RingTask"].Take(Offered));
        Begin(Tables["RingTask"][0].Key, Now - 300);
    }

    protected internal override void OnNewDay() => CheckWeek();

    /// <summary>A new week begins with ring 1 and an offer that pays it. A task under way still belongs to the week before.</summary>
    void CheckWeek()
    {
        if (Me.Notes["RingWeek"].Long() == Me.Day.Week || Info.Count > 0)
            return;
        Me.Notes["RingWeek"] = Me.Day.Week;
        Rings["WeekCount"] = 1;
        // The stored rewards were rolled for the old ring. An empty list is left to RefreshInfo,
        // which fills it.
        if (Rings.List("List").Count > 0)
            OfferNew();
    }

    /// <summary>Only the player's own refresh replaces an offer. Both kinds end the task under way.</summary>
    public object?[] RefreshInfo(bool byPlayer)
    {
        RequireFunction("RingTask");
        // The test of byPlayer comes first, so a refresh by the client itself uses up none of the
        // day's refreshes.
        if (byPlayer && Me.Today.Count("RingTask_Refreshed") > Me.Vip.Int("RingTaskRefreshTimes"))
            Fail(Code.NoTimesLeft);
        // Must precede CheckWeek, which does nothing while a task is under way.
        Info.Clear();
        CheckWeek();
        if (byPlayer || Rings.List("List").Count == 0)
            OfferNew();
        return [Rings["List"], Ring, Rings["Reward"]];
    }

    public object?[] ResetRefresh()
    {
        // The price grows with each reset of the day: at a cost of 20, the first takes 20 and the
        // second 40.
        Pay(ItemKind.Gem, Tables.Misc("RingTask.RefreshCost") * Me.Today.Count("RingTask_Reset"));
        Me.Today["RingTask_Refreshed"] = 0;
        return [Amount(ItemKind.Gem)];
    }

    public object?[] StartTask(string id)
    {
        if (Info.Count > 0)
            Fail(RingTaskCode.Busy);
        if (!Rings.List("List").Any(offered => offered.Text() == id))
            Fail(RingTaskCode.NoSuchTask);
        // This count rises in GetReward alone, so a task that is dropped by a refresh costs its
        // gold but no daily turn.
        if (Me.Today["RingTodayCount"].Int() >= Tables.Misc("RingTask.MaxDailyCount"))
            Fail(Code.NoTimesLeft);
        // Ring is the one about to be played, not the number finished, so the last ring of the
        // week may still start when both are equal.
        if (Ring > Tables.Misc("RingTask.MaxWeekCount"))
            Fail(RingTaskCode.WeekUsedUp);
        Pay(ItemKind.Gold, Tables["RingTask"].Find(id)!.Long("GoldCost"));
        Begin(id, Now);
        return [.. Me.Gold.Now, Now];
    }

    /// <summary>The client reports fights and talks. Hand-ins are counted by <see cref="DevoteItem"/> alone.</summary>
    public void SetTaskStat(string id, string key, long value)
    {
        // A report for another task is dropped without a refusal. Comparing the ids first keeps
        // Current from throwing for it.
        if (Info["ID"].Text() == id && !IsHandIn(Current(id)))
            Stat[key] = value;
    }

    public object?[] DevoteItem(string id, int item)
    {
        var task = Current(id);
        if (!IsHandIn(task) || task.Int("TaskParam") != item)
            Fail(Code.BadRequest);
        if (SecondsLeft(task) > 0)
            Fail(RingTaskCode.StillWalking);
        // Without this check a second hand-in would be charged again.
        if (IsDone(task))
            Fail(RingTaskCode.AlreadyDone);
        Pay(item, task.Long("TaskGoal"));
        // Writing the whole goal as the counter makes IsDone true, since the walking time is known
        // to be over here.
        Stat[$"DevoteItem_{item}"] = task.Long("TaskGoal");
        return item == Tables.ItemOf(ItemKind.Gold) ? [.. Me.Gold.Now] : [Amount(item)];
    }

    public object?[] FinishNow(string id)
    {
        var task = Current(id);
        if (IsDone(task))
            Fail(RingTaskCode.AlreadyDone);
        // The product is rounded up, not the minutes: 90 seconds at 3 gems a minute cost 4.5, so
        // 5, on top of the task's own GemCost.
        Pay(ItemKind.Gem, task.Int("GemCost") + MathF.Ceiling(SecondsLeft(task) / 60f * (float)Tables.Misc("RingTask.FinishNowCost")));
        // This state alone satisfies IsDone, whatever time or counters are still missing.
        Info["State"] = Completed;
        return [Amount(ItemKind.Gem)];
    }

    public object?[] GetReward(string id)
    {
        if (!IsDone(Current(id)))
            Fail(Code.NotYet);
        // Pays what was stored with the offer and rolls nothing again, so the player gets what was
        // shown.
        foreach (var item in Rings.List("Reward").First(list => list!["TaskID"].Text() == id)!["Rewards"]!.AsArray())
            Give(item!["ID"].Int(), item["Amount"].Long());
        Info.Clear();
        // Raised before OfferNew, so that the new offer pays the next ring. If the week has
        // changed meanwhile, CheckWeek then sets ring 1 and offers once more; it can do so only
        // because Info is empty by now.
        Rings.Count("WeekCount");
        OfferNew();
        CheckWeek();
        return [Me.Today.Count("RingTodayCount"), Ring, Changes(), Rings["List"], Rings["Reward"]];
    }

    Row Current(string id) => Info["ID"].Text() == id && Tables["RingTask"].Find(id) is { } task ? task : throw new Refusal(RingTaskCode.NoSuchTask);

    long SecondsLeft(Row task) => Math.Max(0, Info["StartTime"].Long() + task.Long("Time") - Now);

    /// <summary>
    /// Either the task was bought off, or the time is over and at least one counter, under whatever
    /// key, has reached the goal.
    /// </summary>
    bool IsDone(Row task) => Info["State"].Int() == Completed || SecondsLeft(task) == 0 && Stat.Any(count => count.Value.Long() >= task.Long("TaskGoal"));

    static bool IsHandIn(Row task) => task.Text("TaskType") == "DevoteItem";

    void Begin(string id, long startTime)
    {
        // Clearing Stat keeps the counters of an earlier task from completing this one.
        Rings["Info"] = new JsonObject { ["ID"] = id, ["StartTime"] = startTime, ["State"] = Doing };
        Stat.Clear();
    }

    /// <summary>Offers tasks of different kinds, so that the player can always avoid one that is out of reach.</summary>
    void OfferNew() => Offer([.. Tables["RingTask"].OrderBy(_ => Chance.Next()).DistinctBy(task => task.Text("TaskType")).Take(Offered)]);

    /// <summary>
    /// Walks the tasks twice, for the ids and for the rewards, so the sequence must yield the same
    /// tasks both times. OfferNew therefore passes a finished list, as a lazy shuffle would be
    /// drawn anew.
    /// </summary>
    void Offer(IEnumerable<Row> tasks)
    {
        Rings["List"] = new JsonArray([.. tasks.Select(task => (JsonNode)task.Key)]);
        Rings["Reward"] = new JsonArray([.. tasks.Select(task => new JsonObject
        {
            ["TaskID"] = task.Key,
            ["Rewards"] = new JsonArray([.. RewardsOf(task).Select(item => new JsonObject { ["ID"] = item.Item, ["Amount"] = item.Amount })]),
        })]);
    }

    List<Pair> RewardsOf(Row task)
    {
        var lines = Tables["RingTaskReward"].Where(line => line.Int("Grade") == task.Int("Grade")).ToList();
        // Maps the week's ring to its place in the round: ring 10 stays 10, 11 becomes 1 and 12
        // becomes 2. A grade needs a line for that place or for ring 0, or First throws.
        var line = lines.Find(line => line.Int("Ring") == (Ring - 1) % Round + 1) ?? lines.First(line => line.Int("Ring") == 0);
        var rewards = line.Pairs();
        var bonuses = Tables["RingTaskItem"];
        var bonus = bonuses[Chance.Next(bonuses.Count)].Int("ItemID");
        // The bonus is a single piece, and is left out when the line already pays that item.
        if (Chance.NextDouble() < BonusChance && !rewards.Exists(reward => reward.Item == bonus))
            rewards.Add(new(bonus, 1));
        return rewards;
    }
}
