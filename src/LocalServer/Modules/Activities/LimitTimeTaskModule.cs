using Server.Game;

namespace Server.Modules;

/// <summary>Each task's time starts when the one before it was done or ran out.</summary>
sealed class LimitTimeTaskModule : Module
{
    const int SecondsPerHour = 3600;

    JsonObject State => Me.State.Object("LimitTimeTask");

    /// <summary>[the tasks, the start of the first one's time]</summary>
    public object?[] UpdateInfo()
    {
        Settle();
        var tasks = Tables["LimitTime"].Select(row => new
        {
            ID = row.Key,
            EndTime = Task(row)["EndTime"].Long(),
            Rewarded = State.Object("Reward")[row.Key].Is(),
        });
        return [tasks, State["StartTime"].Long()];
    }

    public void SetLimitTimeTaskStat(string task, string name, long value)
    {
        State.Object("Stat").Object(Row(task).Key)[name] = value;
        Settle();
    }

    public object?[] GetReward(string task)
    {
        var row = Row(task);
        Settle();
        if (Task(row)["Failed"].Is())
            Fail(ActivityCode.TimeUp);
        if (Task(row)["EndTime"].Long() == 0)
            Fail(Code.NotYet);
        TakeOnce(State.Object("Reward"), task);
        Give(row.Pairs());
        return [Changes()];
    }

    /// <summary>"grown" has done all tasks in time and has the last reward still to fetch.</summary>
    protected internal override void OnGrown()
    {
        foreach (var row in Tables["LimitTime"])
        {
            Task(row)["EndTime"] = Now;
            State.Object("Reward")[row.Key] = row != Tables["LimitTime"][^1];
        }
    }

    /// <summary>Ends the tasks that are done or out of time. One that has failed counts as rewarded, so that clients stop offering it.</summary>
    void Settle()
    {
        var start = State["StartTime"].Long();
        foreach (var row in Tables["LimitTime"])
        {
            var task = Task(row);
            var deadline = start + row.Long("Time") * SecondsPerHour;
            if (task["Failed"].Is() && Now <= deadline)
            {
                // The clock was ahead when the time seemed to be up.
                task.Remove("Failed");
                task.Remove("EndTime");
                State.Object("Reward").Remove(row.Key);
            }
            if (task["EndTime"].Long() == 0)
            {
                if (Now > deadline)
                {
                    task["EndTime"] = deadline;
                    task["Failed"] = true;
                    State.Object("Reward")[row.Key] = true;
                }
                else if (IsDone(row))
                    task["EndTime"] = Now;
                else
                    return;
            }
            start = task["EndTime"].Long();
        }
    }

    /// <summary>The client reports any completed task under the counter "TaskCampaign"; stages are checked here.</summary>
    bool IsDone(Row row) => row.Text("TaskType") == "TaskCampaign"
        ? Me.ClearedStage >= row.Int("TaskParam")
        : State["Stat"]?[row.Key]?["TaskCampaign"].Long() > 0;

    Row Row(string task) => Tables["LimitTime"].Find(task) ?? throw new Refusal(Code.BadRequest, $"no task {task}");

    JsonObject Task(Row row)
    {
        var task = State.Object("Task").Object(row.Key);
        task["ID"] = row.Key;
        return task;
    }
}
