/*
 * Runs the carnival, whose file lists days, each with activities and their tasks. Claimed tasks
 * and finished exchanges leave keys like "2|1|5" in the round's "Reward" object. The number of
 * those keys is the amount of the main reward, whose own mark "Main" lies in the same object, so
 * the amount is counted before that mark is set. On a new day OnNewDay first keeps forgotten task
 * rewards, then SendMainReward mails main rewards still open in past rounds; sign-in runs only the
 * second step.
 */
using Server.Game;

namespace Server.Modules;

sealed class CarnivalModule : ActivityTasksModule
{
    const string Folder = "Carnival";
    const string MainReward = "Main";
    const int TaskMode = 5;

    protected internal override void OnNewDay()
    {
        foreach (var round in World.Schedule.OfEndedDay(Folder, Me).Where(round => round.HasEnded))
        {
            var rewarded = round.Progress.Object("Reward");
            var claimed = rewarded.Count;
            // Only days that had begun by Me.LastSeen qualify. KeepForgotten adds a key for each
            // task it keeps, which is what the count below relies on.
            foreach (var (day, activity, task) in Tasks(round, Me.LastSeen))
                KeepForgotten(task, Stats(round, day), rewarded, $"{day}|{activity}|{task["ID"].Int()}");
            // Example: five tasks and "Main" make claimed 6; two kept tasks raise the count to 8,
            // so 2 more items are kept. Without "Main", the later claim or letter counts them.
            if (rewarded.ContainsKey(MainReward) && rewarded.Count > claimed) // It was taken before the new day, without these.
                Me.Forgotten.Add(new(round.File["ItemID"].Int(), rewarded.Count - claimed));
        }
        SendMainReward();
    }

    protected internal override void OnSignIn() => SendMainReward();

    Round? Carnival => World.Schedule.Of(Folder, Me).FirstOrDefault();

    /// <summary>[the carnival unless the client has this version, the player's progress, is there a carnival]</summary>
    /// <param name="held">[id, version], or empty.</param>
    public object?[] GetCarnival(JsonArray held)
    {
        if (Carnival is not { } round)
            return [Nothing, Nothing, false];
        var isCurrent = held.At(0).Int() == round.ID && held.At(1).Int() == round.Version;
        return [isCurrent ? Nothing : Describe(round), round.Progress, true];
    }

    public void SetTaskStat(int carnival, int day, string name, long value)
    {
        if (Carnival is { } round && round.ID == carnival)
            Store(Stats(round, day), name, value);
    }

    public object?[] GetTaskReward(int carnival, int day, int activity, int task)
    {
        var round = World.Schedule.Running(Folder, Me, carnival);
        return Reward(FindTask(round, day, activity, task), round.Progress.Object("Reward"), $"{day}|{activity}|{task}");
    }

    public object?[] Exchange(int carnival, int day, int activity, int task)
    {
        var round = World.Schedule.Running(Folder, Me, carnival);
        return Trade(FindTask(round, day, activity, task), Stats(round, day), round.Progress.Object("Reward"), $"{day}|{activity}|{task}");
    }

    public object?[] GetMainReward(int carnival)
    {
        if (Carnival is not { } round || round.ID != carnival)
            throw new Refusal(ActivityCode.NotRunning);
        if (!round.HasEnded)
            Fail(ActivityCode.NotOver);
        var rewarded = round.Progress.Object("Reward");
        var tasks = rewarded.Count;
        TakeOnce(rewarded, MainReward);
        if (tasks == 0)
            Fail(Code.NotYet);
        Give(round.File["ItemID"].Int(), tasks);
        return [Changes()];
    }

    /// <summary>
    /// Once the board is gone, the main reward comes by letter to those who have not taken it. A carnival that was over only by a wrong clock
    /// ends with a reward of its own.
    /// </summary>
    void SendMainReward()
    {
        if (Carnival is { HasEnded: false } running)
            running.Progress.Object("Reward").Remove(MainReward);
        foreach (var round in World.Schedule.Past(Folder, Me))
        {
            var rewarded = round.Progress.Object("Reward");
            // The pattern reads the count before TryAdd puts the mark in. An empty object gets
            // neither letter nor mark, and an existing mark stops a second letter.
            if (rewarded.Count is > 0 and var tasks && rewarded.TryAdd(MainReward, true))
                SendLetter(Me, "庙会散场的谢礼", "守钟人", "庙会散了，你没带走的谢礼我替你收着，请查收。", new Pair(round.File["ItemID"].Int(), tasks));
        }
    }

    static JsonObject Stats(Round round, int day) => round.Progress.Object("Stat").Object(day.Key());

    /// <summary>
    /// Day 1 opens at the start of the game day taken from round.Start, day 3 two day lengths after
    /// that.
    /// </summary>
    static long StartOf(Round round, int day) => GameDay.OfCalendar(round.Start).Start + (day - 1) * GameDay.Length;

    /// <summary>The tasks that were open at a moment, with their day and sub-activity.</summary>
    static IEnumerable<(int Day, int Activity, JsonNode Task)> Tasks(Round round, long moment) =>
        from day in round.File.List("List")
        where StartOf(round, day["ListID"].Int()) <= moment
        from activity in day["Task"]!.AsArray()
        from task in activity["TaskList"]!.AsArray()
        select (day["ListID"].Int(), activity["ID"].Int(), task);

    JsonNode FindTask(Round round, int day, int activity, int task)
    {
        if (Now < StartOf(round, day))
            Fail(ActivityCode.NotRunning);
        // A day absent from the list, such as 0, can pass the time check but is refused here.
        return Entry(Entry(Entry(round.File["List"], day, "ListID")["Task"], activity)["TaskList"], task);
    }

    static JsonObject Describe(Round round)
    {
        var json = round.Describe();
        foreach (var day in json.List("List"))
        {
            // Inner lists are converted first, because ByKey copies its entries and later changes
            // to the old lists would not reach the result.
            foreach (var activity in day!["Task"]!.AsArray())
                activity!["TaskList"] = Describe(activity["TaskList"], TaskMode);
            day["Task"] = ByKey(day["Task"]!, "ID");
        }
        json["List"] = ByKey(json["List"]!, "ListID");
        return json;
    }

    /// <summary>
    /// A JsonNode can have only one parent, hence the clones.
    /// </summary>
    static JsonObject ByKey(JsonNode list, string key) =>
        new(list.AsArray().Select(entry => KeyValuePair.Create<string, JsonNode?>(entry![key].Int().Key(), entry.DeepClone())));
}
