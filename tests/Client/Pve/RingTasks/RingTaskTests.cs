/*
 * Covers ring tasks: starting, dropping, completing and paying them, the counts of day and week,
 * and changes of clock. Begin writes a task under way into the server's state and returns the
 * client's view of it. A task has to meet its condition and to have walked its time before it can
 * be paid. The account stands at 12 rings, so a paid task brings 13.
 */
using System.Text.Json.Nodes;
using GameClient;

namespace Tests;

public sealed class RingTaskTests : SignedInTest
{
    const string ArenaTask = "103";
    const string GoldTask = "111";

    static ModRingTask Rings => Client.RingTask;

    /// <summary>
    /// The age decides how far the walk has got: 3600 seconds are enough to have arrived, 1 or 10
    /// are not.
    /// </summary>
    RingTaskInfo Begin(string id, int secondsAgo)
    {
        OnServer(player =>
        {
            var rings = player.State["RingTask"]!;
            rings["Info"] = new JsonObject { ["ID"] = id, ["StartTime"] = player.Now - secondsAgo, ["State"] = 1 };
            // The reward entry has to carry the same ID, or the planted task would have no reward
            // of its own.
            rings["Reward"]![0]!["TaskID"] = id;
        });
        Client.Timer.CheckTimer();
        return Rings.CurTaskInfo!;
    }

    [Fact]
    public void A_dropped_task_neither_counts_nor_lights_a_red_dot()
    {
        var dropped = Begin(ArenaTask, 3600);
        Assert.True(Rings.NotifyMark.IsNotify);
        Rings.RefreshInfo(true, null);
        Serve();
        Rings.StartTask(Rings.CurTaskList![0]!.ID, null);
        Serve();

        // The old task object is told it has arrived although another has taken its place. Neither
        // this nor the arena event may show on the new task.
        dropped.Arrive();
        Client.EventMgr.SendEvent(EventEnum.Game_Arena_Start);
        Assert.False(Rings.NotifyMark.IsNotify);
        Assert.Empty(Rings.CurTaskInfo!.StatValue);
    }

    [Fact]
    public void A_hand_in_is_paid_once_and_survives_a_new_sign_in()
    {
        var task = Begin(GoldTask, 3600);
        List<bool> outcomes = [];
        task.Devote(outcomes.Add);
        task.Devote(outcomes.Add);
        Serve();
        SignIn();
        // Fetched again because the sign-in has loaded the state anew, and the hand-in must be
        // found there.
        task = Rings.CurTaskInfo!;
        task.GetReward((success, _) => outcomes.Add(success));
        task.GetReward((success, _) => outcomes.Add(success));
        Serve();
        Assert.Equal([true, false, true, false], outcomes);
        Assert.Equal((3, 13), (Rings.RingTodayCount, Rings.RingCount));
    }

    [Fact]
    public void A_walk_that_only_a_wrong_clock_had_ended_goes_on_and_then_pays()
    {
        var task = Begin(ArenaTask, 1);
        PutClock(8);
        Client.EventMgr.SendEvent(EventEnum.Game_Arena_Start);
        Assert.Equal(RingTaskState.Completed, task.State);
        PutClock(-8);
        Assert.Equal((RingTaskState.Doing, false), (task.State, Rings.NotifyMark.IsNotify));
        // No second arena event is sent, so the task can only complete if the first one was kept
        // while the walk went on.
        Seconds(task.Duration);
        Assert.Equal((RingTaskState.Completed, true), (task.State, Rings.NotifyMark.IsNotify));
        task.GetReward(null);
        Serve();
        Assert.Null(Rings.CurTaskInfo);
    }

    /// <summary>
    /// Time passes before Serve so that the client can notice the jump and send its requests, and
    /// after it so that the answers can take effect.
    /// </summary>
    void PutClock(int hours)
    {
        Clock.Skip(TimeSpan.FromHours(hours));
        Seconds(3);
        Serve();
        Seconds(3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_week_begins_with_a_ring_that_pays_its_gift(bool isUnderWay)
    {
        OnServer(player =>
        {
            player.State["RingTask"]!["WeekCount"] = 24;
            // An empty Info means that no task is under way.
            if (!isUnderWay)
                player.State["RingTask"]!["Info"] = new JsonObject();
        });
        if (isUnderWay)
            Begin(GoldTask, 3600);
        Clock.Skip(TimeSpan.FromDays(6));
        SignIn();
        if (isUnderWay)
        {
            // A task carried over the turn of the week keeps the old count of 24 until it is paid.
            // Only then does the new week begin at 1; without a task it does so at sign-in.
            Assert.Equal(24, Rings.RingCount);
            Rings.CurTaskInfo!.Devote(null);
            Serve();
            Rings.CurTaskInfo!.GetReward(null);
            Serve();
        }
        Assert.Equal(1, Rings.RingCount);
        Assert.All(Rings.CurTaskList!, task => Assert.Contains(Rings.Rewards[task!.ID], reward => reward.Data.ItemType == ItemType.AltarExchangeTicket));
    }

    [Fact]
    public void The_server_pays_no_task_that_is_still_walking()
    {
        var task = Begin(ArenaTask, 10);
        Client.EventMgr.SendEvent(EventEnum.Game_Arena_Start);
        Assert.Equal(RingTaskState.Doing, task.State);
        // Forces the client to believe the task is done, so that its own check lets the request
        // through and the server has to refuse it.
        task.State = RingTaskState.Completed;
        task.GetReward(null);
        Serve();
        Assert.Equal(12, Rings.RingCount);
    }

    [Theory]
    [InlineData(9, 50, true)]
    [InlineData(10, 50, false)]
    [InlineData(9, 51, false)]
    public void The_limits_of_day_and_week_stop_a_start(int today, int ring, bool isSent)
    {
        Rings.RingTodayCount = today;
        Rings.RingCount = ring;
        Rings.StartTask(ArenaTask, null);
        // A start that the client stops itself sends nothing, so Serve has no request to return.
        // Nine today and ring 50 still pass; 10 or 51 don't.
        Assert.Equal(isSent, Serve().Count > 0);
    }

    [Fact]
    public void Each_reset_of_the_refreshes_costs_more()
    {
        var gems = Client.Me.Gem.Amount;
        // Both resets are queued before either is answered, and together they take 30 gems.
        Rings.ResetRefresh(null);
        Rings.ResetRefresh(null);
        Serve();
        Assert.Equal((gems - 30, 30), (Client.Me.Gem.Amount, Rings.TodayResetCost));
    }

    /// <summary>Chests come from ring tasks, and a task under way can't be exchanged.</summary>
    [Fact]
    public void Who_has_no_chest_can_still_show_the_stars()
    {
        // Removes the chests from the field and from the bag, so the talk event has none to show.
        OnServer(player =>
        {
            player.Notes.Remove("ChestField");
            foreach (var chest in (string[])["10801", "10802", "10803", "10804"])
                player.State["Bag"]!.AsObject().Remove(chest);
        });
        var task = Begin("123", 3600);
        // The walk is already over, so this event is all the task still needs before it can be
        // paid.
        Client.EventMgr.SendEvent(EventEnum.RingTask_Talk);
        task.GetReward(null);
        Serve();
        Assert.Equal(13, Rings.RingCount);
    }
}
