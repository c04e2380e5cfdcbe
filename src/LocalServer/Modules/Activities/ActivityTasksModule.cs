using Server.Game;

namespace Server.Modules;

/// <summary>What activities and the carnival do alike with the tasks in their files.</summary>
abstract class ActivityTasksModule : Module
{
    /// <summary>The conditions whose counters only the server changes; they are named like "7_Exchange".</summary>
    static readonly string[] sales = ["Exchange", "GiftPackage", "GrowthFund"];

    /// <summary>The tasks by their ids, with rewards and parameters in the form that the client reads.</summary>
    protected static JsonObject Describe(JsonNode? tasks, int mode)
    {
        var described = new JsonObject();
        foreach (var task in tasks?.DeepClone().AsArray() ?? [])
        {
            task!["TaskMode"] ??= mode;
            task["Reward"] = new JsonArray([.. Pair.List(task["Reward"]).Select(pair => new JsonObject { ["ItemID"] = pair.Item, ["Amount"] = pair.Amount })]);
            if (task["TaskParam"] is JsonArray costs)
                task["TaskParam"] = costs.ToJsonString();
            described[task["ID"].Int().Key()] = task.DeepClone();
        }
        return described;
    }

    /// <summary>The entry of a list that has this id.</summary>
    protected static JsonNode Entry(JsonNode? list, int id, string key = "ID") =>
        (list as JsonArray)?.FirstOrDefault(entry => entry![key].Int() == id) ?? throw new Refusal(Code.BadRequest, $"no entry {id}");

    protected static string SalesCounter(JsonNode task) => $"{task["ID"].Int()}_{task["TaskType"].Text()}";

    protected static void Store(JsonObject stats, string name, long value)
    {
        if (sales.Any(sale => name.EndsWith($"_{sale}")))
            Fail(Code.BadRequest);
        stats[name] = value;
    }

    protected static bool IsSold(JsonNode task) => sales.Contains(task["TaskType"].Text());

    /// <summary>Pays a task's reward once. Conditions that only the client can follow are taken on trust.</summary>
    protected object?[] Reward(JsonNode task, JsonObject rewarded, string key)
    {
        var type = task["TaskType"].Text();
        var isMet = type switch
        {
            "PlayerLevel" => Me.Level >= task["TaskGoal"].Int(),
            "FirstPay" => Tables["IAP"].Any(order =>
                order.Number("Price") >= int.Parse(task["TaskParam"].Text()) && Other<PayModule>().HasSold(order)),

            // These rewards come by letter.
            "DevotionValue" => false,
            _ => !IsSold(task),
        };
        if (!isMet || Me.Level < task["RequireLevel"].Int())
            Fail(Code.NotYet);
        TakeOnce(rewarded, key);
        Give(Pair.List(task["Reward"]));
        return [Changes()];
    }

    /// <summary>Keeps a task's reward for the player when the condition is met and nobody has claimed it.</summary>
    protected void KeepForgotten(JsonNode task, JsonObject stats, JsonObject rewarded, string key)
    {
        if (Me.Level >= task["RequireLevel"].Int() && IsDone(task, stats) && rewarded.TryAdd(key, true))
            Me.Forgotten.AddRange(Pair.List(task["Reward"]));
    }

    /// <summary>The client reports what it counts; all else is seen in what the player has.</summary>
    bool IsDone(JsonNode task, JsonObject stats)
    {
        var (type, param, goal) = (task["TaskType"].Text(), task["TaskParam"].Text(), task["TaskGoal"].Int());
        return type switch
        {
            "PlayerLevel" => Me.Level >= goal,
            "GatherHero" => Me.State.Object("Hero").Count >= goal,
            "HeroLevelCount" => Me.State.Object("Hero").Count(hero => hero.Value!["Level"].Int() >= int.Parse(param)) >= goal,
            "SignInCount" => Other<SignInModule>().Total >= goal,
            "WinCampaign" => Me.ClearedStage >= int.Parse(param),
            _ => TaskModule.IsCounted(stats, type, param, goal),
        };
    }

    /// <summary>[exchanges made, is that the last one, what was paid, what was given, gold, its start]</summary>
    protected object?[] Trade(JsonNode task, JsonObject stats, JsonObject rewarded, string key)
    {
        if (task["TaskType"].Text() != "Exchange")
            Fail(Code.BadRequest);
        var count = stats.Count(SalesCounter(task));
        if (count > task["TaskGoal"].Int())
            Fail(Code.AtLimit);
        var isLast = count == task["TaskGoal"].Int();
        if (isLast)
            rewarded[key] = true;

        foreach (var (item, amount) in Pair.List(task["TaskParam"]))
            Pay(item, amount);
        var paid = Changes();
        Give(Pair.List(task["Reward"]));
        return [count, isLast, paid, Changes(), .. Me.Gold.Now];
    }
}
