/*
 * Tests ModTimer's two kinds of timers: those due once at a server time (AddTimer, AddWait) and
 * intervals that repeat (AddUpdateTimer). The constructor empties the module list and marks the
 * client as inited, so passing time drives only the timers. Tests either let time pass or call a
 * check directly, then compare the names the actions left in a shared list.
 */
using GameClient;

namespace Tests;

public class TimerTests : ClientTest
{
    readonly List<string> ran = [];
    readonly Dictionary<string, Action> actions = [];
    static ModTimer Timer => Client.Timer;
    static long Now => Client.System.NowTimeStamp;

    public TimerTests()
    {
        Client.modulesList.Clear(); // Only the timers are updated.
        Client.Inited = true;
        Frames();
    }

    /// <summary>
    /// Gives back the same delegate for the same name. A new lambda each time would not equal the
    /// one added, and removing it would find nothing.
    /// </summary>
    Action Note(string name) => actions.TryGetValue(name, out var known) ? known : actions[name] = () => ran.Add(name);

    /// <summary>
    /// Clears the list, so each assertion covers only what ran since the last one.
    /// </summary>
    string Ran()
    {
        var text = string.Join(' ', ran);
        ran.Clear();
        return text;
    }

    [Fact]
    public void Due_timers_run_once_in_the_order_of_their_time()
    {
        var now = Now;
        Timer.AddTimer(now + 1000, Note("later"));
        Timer.AddTimer(now - 1, Note("c"));
        Timer.AddTimer(now - 2, Note("a"));
        Timer.AddTimer(now - 2, Note("b"));
        Timer.AddTimer(now - 2, Note("a"));
        // Timers are checked about once a second: nothing at 0.9, all due ones at 1.1. Equal times
        // keep the order of adding, and the same action added twice runs twice.
        Seconds(.9f);
        Assert.Equal("", Ran());
        Seconds(.2f);
        Assert.Equal("a b a c", Ran());
        Seconds(2);
        Assert.Equal("", Ran());
    }

    [Fact]
    public void Actions_may_add_and_remove_timers()
    {
        var now = Now;
        Timer.AddTimer(now - 3, () =>
        {
            // Changes count within the running check: "removed" is gone, and "joined" runs after
            // "last", which has the same time but was added earlier. "next" has the time of the
            // action now running and waits for the next check.
            Timer.RemoveTimer(now - 2, Note("removed"));
            Timer.AddTimer(now - 1, Note("joined"));
            Timer.AddTimer(now - 3, Note("next"));
        });
        Timer.AddTimer(now - 2, Note("removed"));
        Timer.AddTimer(now - 1, Note("last"));
        // Removes nothing, since the time must match as well as the action.
        Timer.RemoveTimer(now - 9, Note("last"));
        Timer.CheckTimer();
        Assert.Equal("last joined", Ran());
        Timer.CheckTimer();
        Assert.Equal("next", Ran());
    }

    [Fact]
    public void Only_waits_end_when_a_clock_that_was_ahead_is_put_right()
    {
        const int hours = 5 * 60 * 60;
        Client.System.timeOffset += hours;
        Timer.CheckTimer();
        Timer.AddTimer(Now + 8, Note("told by the server"));
        Timer.AddWait(Now + 8, Note("reckoned"));
        Timer.AddWait(Now + 9, Note("removed"));
        Timer.RemoveTimer(Now + 9, Note("removed"));
        // Going back 5 seconds ends no wait; going back 18000 does, though its time is then hours
        // away. The timer added with AddTimer stays pending.
        Client.System.timeOffset -= 5; // A late answer puts the clock back by some seconds.
        Timer.CheckTimer();
        Assert.Equal("", Ran());
        Client.System.timeOffset -= hours;
        Timer.CheckTimer();
        Assert.Equal("reckoned", Ran());
    }

    [Fact]
    public void An_exception_leaves_the_other_timers_for_the_next_check()
    {
        // The exception ends this check and uses up its timer, so the second one runs a second
        // later.
        Timer.AddTimer(Now - 2, () => throw new InvalidOperationException("first"));
        Timer.AddTimer(Now - 1, Note("second"));
        Seconds(1.1f);
        Assert.Contains("first", TakeError());
        Assert.Equal("", Ran());
        Seconds(1.1f);
        Assert.Equal("second", Ran());
    }

    [Fact]
    public void A_failing_interval_does_not_stop_the_longer_ones()
    {
        Timer.AddUpdateTimer(1, () => throw new InvalidOperationException("short"));
        Timer.AddUpdateTimer(2, Note("long"));
        Seconds(2.5f);
        Assert.Equal("long", Ran());
        Assert.Contains("short", TakeError());
        IgnoreErrors();
    }

    [Fact]
    public void Intervals_begin_with_the_program_and_are_shared()
    {
        // Ten seconds have passed, so intervals of 2 and 5 are due at the first check, but 60 is
        // not. The next run of 5 comes five seconds after that, and "b" shares it although it was
        // added later.
        Seconds(10);
        Timer.AddUpdateTimer(5, Note("a"));
        Timer.AddUpdateTimer(2, Note("short"));
        Timer.AddUpdateTimer(60, Note("long"));
        Seconds(1.1f);
        Assert.Equal("short a", Ran());
        Timer.AddUpdateTimer(5, Note("b"));
        Timer.RemoveUpdateTimer(2, Note("short"));
        Seconds(4.8f);
        Assert.Equal("", Ran());
        Seconds(1.2f);
        Assert.Equal("a b", Ran());
    }

    [Fact]
    public void Interval_actions_may_change_the_intervals()
    {
        Seconds(10);
        // Shorter intervals go first, so this action can still remove the one of 2. The one it
        // adds is not run in the same check.
        Timer.AddUpdateTimer(1, () =>
        {
            ran.Add("first");
            Timer.RemoveUpdateTimer(2, Note("removed"));
            Timer.AddUpdateTimer(3, Note("added"));
        });
        Timer.AddUpdateTimer(2, Note("removed"));
        Timer.CheckUpdateTimer();
        Assert.Equal("first", Ran());
    }

    [Fact]
    public void Nothing_runs_outside_the_game()
    {
        Timer.AddTimer(Now - 1, Note("timer"));
        Timer.AddUpdateTimer(1, Note("interval"));
        Client.Inited = false;
        Seconds(3);
        Assert.Equal("", Ran());
        // Drops timers and intervals alike, so nothing is left to run when the game is entered
        // again.
        Timer.ResetInfo();
        Client.Inited = true;
        Seconds(3);
        Assert.Equal("", Ran());
    }
}
