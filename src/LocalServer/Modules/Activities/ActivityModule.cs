using Server.Game;

namespace Server.Modules;

sealed partial class ActivityModule : ActivityTasksModule
{
    const string Folder = "Activity";
    const int TaskMode = 3;
    const int DailyTaskMode = 4;

    IEnumerable<Round> Rounds => World.Schedule.Of(Folder, Me);

    /// <summary>[activities that are new, changed (a description) or gone (null), the player's progress where the client lacks it]</summary>
    /// <param name="held">[id, version] of each activity that the client has; a third element asks for its progress.</param>
    public object?[] QueryActivity(JsonArray held)
    {
        var changes = new Dictionary<int, JsonObject?>();
        var states = new Dictionary<int, JsonObject>();
        foreach (var entry in held)
            changes[entry.At(0).Int()] = null;
        foreach (var round in Rounds)
        {
            var entry = held.FirstOrDefault(entry => entry.At(0).Int() == round.ID);
            var isCurrent = entry is not null && entry.At(1).Int() == round.Version;
            if (isCurrent)
                changes.Remove(round.ID);
            else
                changes[round.ID] = Describe(round);
            if (!isCurrent || entry.At(2).Is())
                states[round.ID] = round.Progress;
        }
        return [changes, states];
    }

    public void SetTaskStat(int activity, string name, long value)
    {
        if (Rounds.FirstOrDefault(round => round.ID == activity) is { } round)
            Store(round.Progress.Object("Stat"), name, value);
    }

    public void SetDailyTaskStat(int activity, string name, long value) => Store(Today(activity).Object("Stat"), name, value);

    /// <summary>[changes, the start of the day for which a daily task counts]</summary>
    public object?[] GetTaskReward(int activity, int task)
    {
        var (round, entry, progress) = FindTask(activity, task);
        if (!IsPaid(round, entry))
            Fail(Code.NotYet);
        return [.. Reward(entry, progress.Object("Reward"), task.Key()), Me.Day.Start];
    }

    /// <summary>What is sold must have been bought. Other tasks of a chain may be claimed in any order once their conditions are met.</summary>
    static bool IsPaid(Round round, JsonNode task) => task["RequireTask"] is not { } required || !IsSold(Entry(round.File["Task"], required.Int()))
        || round.Progress.Object("Reward")[required.Int().Key()].Is();

    public object?[] Exchange(int activity, int task)
    {
        var (_, entry, progress) = FindTask(activity, task);
        return Trade(entry, progress.Object("Stat"), progress.Object("Reward"), task.Key());
    }

    /// <summary>For "grown" the server opened two days ago, so that everything from the opening days is still running.</summary>
    protected internal override void OnGrown() => Me.FirstCame = Now - 2 * GameDay.Length;

    /// <summary>Forgotten can be the daily tasks of the ended day, and all tasks of a round that has ended since.</summary>
    protected internal override void OnNewDay()
    {
        foreach (var round in World.Schedule.OfEndedDay(Folder, Me))
            foreach (var task in round.File["Task"] as JsonArray ?? [])
            {
                var isDaily = task!["TaskMode"].Int() == DailyTaskMode;
                if (!isDaily && !round.HasEnded || !IsPaid(round, task))
                    continue;
                var progress = isDaily ? Me.EndedDay!.Object("Activity").Object(round.ID.Key()) : round.Progress;
                KeepForgotten(task, progress.Object("Stat"), progress.Object("Reward"), task["ID"].Int().Key());
            }
    }

    static JsonObject Describe(Round round)
    {
        var json = round.Describe();
        json["Task"] = Describe(json["Task"], TaskMode);
        json["IsRead"] = true; // No red dot only for being new: each reward that can be claimed has its own.
        return json;
    }

    JsonObject Today(int activity) => Me.Today.Object("Activity").Object(activity.Key());

    (Round Round, JsonNode Task, JsonObject Progress) FindTask(int activity, int task)
    {
        var round = World.Schedule.Running(Folder, Me, activity);
        var entry = Entry(round.File["Task"], task);
        return (round, entry, ProgressOf(round, entry));
    }

    JsonObject ProgressOf(Round round, JsonNode task) => task["TaskMode"].Int() == DailyTaskMode ? Today(round.ID) : round.Progress;
}
