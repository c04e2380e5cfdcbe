/*
 * Checks values that grow with time: HookRestoreValue, which gains an amount every minute, and
 * AutoRestoreValue, which gains one point per interval. Both start from a stored value and a start
 * time, and NowValue follows from the clock. The tests therefore set a start in the past or move
 * Client.System.timeOffset instead of waiting. NewCounter records the change, set and gain events
 * in told, so that their order is checked along with their values.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

/// <summary>Starts lie in the middle between two gains, so that a second more or less does not matter.</summary>
public class RestoreValueTests : ClientTest
{
    sealed class Counter(long max, bool canOverflow = true) : HookRestoreValue
    {
        public override long MaxValue => max;
        public override bool CanOverflow => canOverflow;
    }

    readonly List<(string, long, long)> told = [];
    static long Now => Client.System.NowTimeStamp;

    Counter NewCounter(long value, long start, int gain, long max = 100, bool canOverflow = true)
    {
        var counter = new Counter(max, canOverflow);
        counter.Init(new JObject { ["Value"] = value, ["Start"] = start }, gain);
        counter.OnChange += (old, now) => told.Add(("change", old, now));
        counter.OnSetChange += (old, now) => told.Add(("set", old, now));
        counter.OnRestoreChange += (old, now) => told.Add(("gain", old, now));
        return counter;
    }

    [Theory]
    [InlineData(30, 10)]
    [InlineData(90, 15)]
    [InlineData(1050, 95)]
    [InlineData(1110, 100)]
    [InlineData(99999, 100)]
    [InlineData(-30, 5)]
    public void Idle_gains_come_every_minute(int passed, long expected)
    {
        // Value stays at the stored 10 while NowValue adds whole minutes: 1050 seconds are 17
        // gains, 10 + 17 * 5 = 95. A start 30 seconds ahead rounds down to minus one gain, hence
        // 5.
        var counter = NewCounter(10, Now - passed, 5);
        Assert.Equal((expected, expected == 100, 10), (counter.NowValue, counter.IsReachMax, counter.Value));
    }

    [Theory]
    [InlineData(150, 3, 150, 1950)]
    [InlineData(450, 4, 150, 1650)]
    [InlineData(1950, 9, 150, 150)]
    [InlineData(2250, 10, 0, 0)]
    [InlineData(-150, 3, 450, 2250)]
    public void Points_come_one_by_one(int passed, int expected, int next, int all)
    {
        var counter = new AutoRestoreValue(false, 10, 300);
        Assert.Equal((0, false), (counter.NowValue, counter.IsRestoring));
        counter.Init(new JObject { ["Value"] = 3, ["RestoreStart"] = Now - passed });
        // After 450 seconds one point has come, 150 seconds remain to the next, and the missing 6
        // need 6 * 300 - 150 = 1650. A start in the future takes no point off but lengthens the
        // wait.
        Assert.Equal((expected, all > 0), (counter.NowValue, counter.IsRestoring));
        Assert.InRange(counter.RestoreNextTime, next - 2, next);
        Assert.InRange(counter.RestoreAllTime, all - 2, all);
    }

    [Fact]
    public void Without_a_state_it_starts_now()
    {
        var counter = new Counter(10);
        counter.Init(null, 1);
        Assert.Equal((0, true), (counter.NowValue, counter.IsRestoring));
        Assert.Throws<JInvalidTypeException>(() => new AutoRestoreValue(false, 10, 300).Init([]));
    }

    [Fact]
    public void Spending_keeps_the_time_towards_the_next_gain()
    {
        // 150 seconds give two gains, so 20 is there to spend, and the half minute left over must
        // survive the spending.
        var counter = NewCounter(10, Now - 150, 5);
        Assert.False(counter.ChangeValue(-21));
        Assert.Empty(told);
        Assert.True(counter.ChangeValue(-20));
        Assert.Equal([("change", 20, 0), ("set", 20, 0)], told);
        Assert.InRange(counter.RestoreNextTime, 28, 30);

        var points = new AutoRestoreValue(true, 10, 300);
        points.SetValue(0, Now - 750);
        Assert.False(points.ChangeValue(-3));
        Assert.True(points.ChangeValue(-1));
        Assert.Equal(1, points.NowValue);
        Assert.InRange(points.RestoreNextTime, 148, 150);
        Assert.True(points.ChangeValue(20));
        Assert.Equal((21, false), (points.NowValue, points.IsRestoring));
        // 21 - 15 = 6 falls below the maximum again, so the interval starts afresh with its full
        // 300 seconds.
        points.ChangeValue(-15);
        Assert.InRange(points.RestoreNextTime, 298, 300);
    }

    [Fact]
    public void Overflow_stays_only_where_it_may()
    {
        var gold = NewCounter(150, Now - 90, 5);
        Assert.Equal((150, true, false), (gold.NowValue, gold.IsReachMax, gold.IsRestoring));
        // With a start of 0 nothing grows: the value is still 90 when 30 is added, and the sum is
        // cut to 100.
        var stamina = NewCounter(90, 0, 5, canOverflow: false);
        stamina.ChangeValue(30);
        stamina.ChangeValue(0);
        Assert.Equal([("change", 90, 100), ("set", 90, 100), ("change", 100, 100), ("set", 100, 100)], told);

        var points = new AutoRestoreValue(false, 20, 300);
        points.SetValue(10, 0);
        var changes = new List<(int, int)>();
        points.OnChange += (old, now) => changes.Add((old, now));
        points.ChangeValue(30);
        points.SetMaxValue(15);
        Assert.Equal((15, 15), (points.NowValue, points.MaxValue));
        Assert.Equal([(10, 40), (20, 15)], changes);
    }

    [Fact]
    public void A_new_rate_counts_from_the_start()
    {
        var counter = NewCounter(10, Now - 150, 5);
        // The same rate is not told. With 7 the two past gains count anew, 10 + 2 * 7 = 24, and
        // that is a change but no set.
        counter.SetRestoreValue(5);
        counter.SetRestoreValue(7);
        counter.SetValue(24, Now - 30);
        counter.SetValue(30, Now - 30);
        Assert.Equal([("change", 20, 24), ("change", 24, 30), ("set", 24, 30)], told);
    }

    [Theory]
    [InlineData(0, 20)]
    [InlineData(60, 25)]
    [InlineData(120, 30)]
    public void A_new_pace_counts_from_the_moment_it_began(int ago, long expected)
    {
        var counter = NewCounter(10, Now - 150, 5);
        // Gains before the given moment keep the old rate: for 60 seconds ago it is 10 + 5 + 10 =
        // 25, for 120 it is 10 + 2 * 10 = 30.
        counter.ChangePace(10, Now - ago);
        Assert.Equal(expected, counter.NowValue);
        Assert.InRange(counter.RestoreNextTime, 28, 30);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gain_of_hours_is_told_whole_even_if_a_reply_comes_first(bool replyComesFirst)
    {
        var counter = NewCounter(10, Now - 30, 5, max: 10000);
        Client.System.timeOffset += 2 * 60 * 60;
        // 7230 seconds hold 120 gains, 600 in all. SetValue has to tell them before its own step
        // to 700, or the gain would go untold.
        if (replyComesFirst)
            counter.SetValue(700, Now);
        counter.OnRestoreValueChange();
        (string, long, long)[] expected = [("gain", 10, 610), ("change", 10, 610), ("change", 610, 700), ("set", 610, 700)];
        Assert.Equal(replyComesFirst ? expected : expected[..2], told);
    }

    [Fact]
    public void Each_gain_is_told_until_it_is_full()
    {
        Client.modulesList.Clear(); // Only the timers are updated.
        Client.Inited = true;
        var counter = NewCounter(98, Now - 59, 1);
        // The clock moves on a second after each check, also after the one that tells the gain,
        // hence the lower limit of 58 below.
        for (; told.Count == 0; Client.System.timeOffset++)
            Client.Timer.CheckTimer();
        Assert.Equal([("gain", 98, 99), ("change", 98, 99)], told);
        Assert.InRange(counter.RestoreNextTime, 58, 60);
    }
}
