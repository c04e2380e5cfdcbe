/*
 * Tests the task system on a small table of its own instead of the game's rows. The constructor
 * empties the client's tasks, registers a checker that counts rings and loads rows and saved
 * state; Dispose takes the checker and the table away again. Ring raises the event that the
 * checker listens to, and the tests then read states, marks and the requests that Answer replies
 * to.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class TaskTests : SignedInTest
{
    const int Daily = 1001, Normal = 2001, Next = 2002, Grown = 2003, Achievement = 3001;

    /// <summary>
    /// No row names a TaskType, so the default Bell makes BellChecker measure each of them. Next
    /// waits for Normal, and Grown for level 63. Daily fills rewards 1 and 5 only, which leaves a
    /// gap between them.
    /// </summary>
    readonly SmallDatabase tables = new($"""
        create table Task (ID int, Sort int, Name text default '', Icon int, Description text default '', TaskMode int, RequireLevel int, RequireTask int,
            TaskType text default 'Bell', TaskParam text default '', TaskGoal int, GotoBtnText text default '', GotoViewName text default '', GotoViewArgs text default '',
            Reward1_ID int, Reward1_Amount int, Reward2_ID int, Reward2_Amount int, Reward3_ID int, Reward3_Amount int, Reward4_ID int, Reward4_Amount int,
            Reward5_ID int, Reward5_Amount int, Reward6_ID int, Reward6_Amount int, Reward7_ID int, Reward7_Amount int, TaskScore int);
        insert into Task (ID, Sort, TaskMode, RequireLevel, RequireTask, TaskGoal, Reward1_ID, Reward1_Amount, Reward5_ID, Reward5_Amount, TaskScore) values
            ({Daily}, null, 2, 1, null, 2, 10200, 5, 10100, 9, 10),
            ({Normal}, 3, 1, 1, null, 2, 10200, 5, null, null, null),
            ({Next}, 2, 1, 1, {Normal}, 3, null, null, null, null, null),
            ({Grown}, 1, 1, 63, null, 1, null, null, null, null, null),
            ({Achievement}, 1, 6, 1, null, 1, null, null, null, null, 20);
        """);

    public TaskTests()
    {
        Client.Task.ResetInfo();
        Client.Task.ResetData();
        // Registered before the rows are loaded, since they name this type.
        TaskChecker.RegisterChecker("Bell", () => new BellChecker());
        Client.Task.InitData(tables.Access);
        // The bell has rung once before, and the achievement is already claimed. The claimed id 5
        // has no row and must do no harm.
        Client.Task.InitInfo(JObject.Parse($"{{'Task':{{'Stat':{{'Bell':1}}}},'Achieve':{{'Reward':{{'{Achievement}':true,'5':true}}}}}}"));
    }

    static TaskInfo Task(int id) => Client.Task[id]!;
    static string States => string.Join(' ', Client.Task.Select(task => task.State));

    static void Ring() => Client.EventMgr.SendEvent(EventEnum.Player_SignIn);

    [Fact]
    public void Tasks_open_after_each_other_and_with_the_players_level()
    {
        Assert.Equal("Doing Doing Locked Locked Rewarded", States);
        Ring();
        // The saved ring counts for Normal, now 2 of 2, but not for Daily, which stands at 1 of 2.
        // Next opens as soon as Normal is completed, without waiting for its claim.
        Assert.Equal("Doing Completed Doing Locked Rewarded", States);
        Assert.Equal(("2/2", "2/3"), (Task(Normal).ProgressStr, Task(Next).ProgressStr));
        Assert.True(Client.Task.TaskNotifyMark.IsNotify == Client.Task.DailyTaskNotifyMark.IsNotify);

        Client.Me.Level.SetLevel(63, 0);
        Assert.Equal("Doing Completed Doing Completed Rewarded", States);
        // Completed tasks come first: Next is still Doing and stands last, though its Sort of 2
        // lies between the others' 3 and 1.
        Assert.Equal([Normal, Grown, Next], Client.Task.GetDisplayTask(TaskMode.NormalTask).Select(task => task.Data.ID));
    }

    [Fact]
    public void A_days_tasks_pay_once_and_begin_anew()
    {
        // Clears the waiting requests, so that Answer meets the one this test is about.
        Client.DataPack.RemovePack(_ => true);
        Ring();
        Ring();
        Assert.True(Client.Task.DailyTaskNotifyMark.IsNotify);
        // Two rings make one request, which carries the total and not the steps.
        Assert.Equal("""Task.SetDailyTaskStat ["Bell",2]""", Answer("[0,[]]"));

        List<RewardItemInfo>? rewards = null;
        Client.DataPack.RemovePack(_ => true);
        Task(Daily).GetReward((_, lines) => rewards = lines);
        Assert.Equal($"Task.GetTaskReward [{Daily}]", Answer("[0,[[[10200,1234]]]]"));
        // The amounts shown come from the table, 5 and 9, while the purse takes the 1234 that the
        // server answers.
        Assert.Equal([(10200, 5), (10100, 9)], rewards!.Select(line => (line.Data.ID, line.Amount)));
        Assert.Equal((1234, 1, 10), (Client.Me.Gem.Amount, Client.Task.FinishedDailyTask, Client.Task.DailyScoreGet));
        Assert.False(Client.Task.DailyTaskNotifyMark.IsNotify);
        Task(Daily).GetReward((success, _) => Assert.False(success));

        Client.Task.OnNewDay();
        // Only the day's count returns to 0; Normal keeps its rings and stays completed.
        Assert.Equal((TaskState.Doing, 0, 0), (Task(Daily).State, Task(Daily).Progress, Client.Task.FinishedDailyTask));
        Assert.Equal(TaskState.Completed, Task(Normal).State);
    }

    [Fact]
    public void Rows_travel_as_JSON()
    {
        var row = Task(Daily).Data;
        var copy = new TaskData(row.ToJson());
        Assert.Equal($"{row.ToJson()}", $"{copy.ToJson()}");
        // The empty rewards 2 to 4 are skipped, so the count is 2, and a missing RequireTask
        // survives as null.
        Assert.Equal((TaskMode.DailyTask, 2, null), (copy.TaskMode, copy.RewardList.Count, copy.RequireTaskID));
        Assert.Contains(TaskMode.DailyTask, Client.Item[10200]!.GetWayInfo.DroppedTasks);
    }

    public override void Dispose()
    {
        // The registry is static and would otherwise carry the bell into later tests.
        TaskChecker.ClearRegistedChecker();
        tables.Dispose();
        base.Dispose();
    }

    /// <summary>Counts how often the bell has rung.</summary>
    sealed class BellChecker : TaskChecker
    {
        public override int TaskProgress => GetStat<int>("Bell");
        public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_SignIn];

        public override void OnEvent(EventEnum eventType, object[] args)
        {
            // The count is raised before the base handles the event, so that it works with the new
            // value.
            SetStat("Bell", TaskProgress + 1);
            base.OnEvent(eventType, args);
        }
    }
}
