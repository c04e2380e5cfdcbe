/*
 * Checks the client's activities against the test server: their states, cache, counters, rewards
 * and pages. Client calls mostly leave requests waiting; Serve lets the server answer them and
 * returns their text, so results can be asserted only after it. The constructor queries once, so
 * each test begins with the activities loaded. A test that signs in again must query again to hear
 * from the server.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class ActivityTests : SignedInTest
{
    const int Training = 1;
    const int DailyGifts = 2;
    const int LanternFair = 5;
    const int WeekendTea = 6;
    const int FirstRecharge = 10;

    public ActivityTests() => Query();

    static ModActivity Module => Client.Activity;

    List<string> Query()
    {
        Module.QueryActivity(null);
        return Serve();
    }

    static JObject Description(long start = 0, long end = 0) => new()
    {
        ["ID"] = 99,
        ["Version"] = 1,
        ["ShowTimeBegin"] = 0,
        ["ShowTimeEnd"] = 0,
        ["StartTime"] = start,
        ["EndTime"] = end,
    };

    /// <summary>
    /// Times are seconds from now and are rounded down: 90 seconds are one minute, and 25 hours one
    /// day. An end that equals the present already counts as ended.
    /// </summary>
    [Theory]
    [InlineData(90, 200, ActivityState.Before, "1分钟后开始")]
    [InlineData(59, 200, ActivityState.Before, "即将开始")]
    [InlineData(0, 25 * 3600, ActivityState.Started, "1天后结束")]
    [InlineData(-10, 0, ActivityState.Ended, "已结束")]
    public void The_state_follows_the_clock(int start, int end, ActivityState state, string text)
    {
        var now = Client.System.NowTimeStamp;
        var activity = new ActivityInfo(Description(now + start, now + end));
        Assert.Equal((state, text), (activity.GetState(), activity.GetStateDesc()));
    }

    [Fact]
    public void A_task_that_counts_heroes_opens_again_when_one_too_few_is_left()
    {
        var task = Module[Training]!.GetTaskInfo(101)!;
        task.CheckState();
        Assert.Equal((TaskState.Completed, true), (task.State, task.NotifyMark.IsNotify));
        // Skipping Goal - 1 heroes removes all the others, so one too few is left.
        ModHero.RemoveHeroes([.. Client.Me.UnSortMyHeros.Skip(task.Goal - 1)]);
        Assert.Equal((TaskState.Doing, false), (task.State, task.NotifyMark.IsNotify));
    }

    [Fact]
    public void Cached_activities_are_kept_with_their_read_flags_and_get_their_progress()
    {
        Module[Training]!.Read();
        // Claimed and served before the new sign-in, so the server knows of the reward while the
        // cached copy has to learn of it.
        Module[Training]!.GetTaskInfo(101)!.GetReward(null);
        Serve();
        SignIn();
        // Taken before the query, so it can only come from the cache.
        var cached = Module[Training]!;

        // The third value reports the read flag. It is sent once: the query at the end names only
        // the id and version.
        Assert.Contains($"[{Training},{cached.Version},true]", Query()[0]);
        Assert.Same(cached, Module[Training]);
        Assert.True(cached.IsRead);
        Assert.Equal(TaskState.Rewarded, cached.GetTaskInfo(101)!.State);
        Assert.Contains($"[{Training},{cached.Version}]", Query()[0]);
    }

    [Theory]
    [InlineData("Activity/1")]
    [InlineData("Activity/Index")]
    public void A_damaged_cache_is_fetched_anew(string file)
    {
        // The constructor's query has filled the cache, so this overwrites a good file; the
        // sign-in then makes the client read it.
        CacheFile.Save(file, "damaged");
        SignIn();
        // The damaged file is expected to be reported.
        IgnoreErrors();
        Assert.Null(Module[Training]);
        Query();
        Assert.NotNull(Module[Training]);
    }

    [Fact]
    public void Only_a_signed_script_runs()
    {
        var fair = Module[LanternFair]!;
        // Finding the riddle's text shows that the genuine script has run.
        Assert.Equal(fair.Detail, fair.LuaScript!.Find("Riddle"));

        var forged = Description();
        // Even an added Lua comment changes the signed text, so the script must be refused.
        forged["Lua"] = fair.Lua + "\n-- changed";
        Assert.Null(new ActivityInfo(forged).LuaScript);
        Assert.Contains("not signed", TakeError());
    }

    [Fact]
    public void Waiting_changes_of_one_counter_become_one_request()
    {
        var stat = new ActivityTaskStat(Module[Training]!);
        stat.SetStat("a", 1);
        stat.SetStat("b", 1);
        stat.SetStat("a", 2);
        // Only the last value of "a" is sent, in the place of its first change; "b" keeps its own
        // request.
        Assert.Equal(["Activity.SetTaskStat [1,\"a\",2]", "Activity.SetTaskStat [1,\"b\",1]"], Serve());
    }

    [Fact]
    public void A_new_day_restarts_daily_tasks_and_drops_yesterdays_waiting_counts()
    {
        var gift = Module[DailyGifts]!.GetTaskInfo(201)!;
        gift.GetReward(null);
        Serve();
        // Left unserved on purpose: this count is still waiting when the day changes.
        new ActivityDailyTaskStat(Module[DailyGifts]!).SetStat("a", 1);

        Clock.Skip(TimeSpan.FromDays(1));
        Client.System.CheckDaytime();
        Assert.DoesNotContain(Serve(), request => request.StartsWith("Activity.SetDailyTaskStat"));
        // The reward was claimed yesterday, so the task can be claimed again.
        Assert.Equal(TaskState.Completed, gift.State);
        Assert.Empty(Module[DailyGifts]!.DailyStatValue);
    }

    [Fact]
    public void An_order_counts_for_the_dearest_open_tier_also_after_a_new_login()
    {
        SignIn();
        Query();
        // The price reaches the second tier but not the third, which begins at 98.
        var order = Client.IAP.GetOrderList().First(order => order.Data.Price is >= 30 and < 98).Data.ID;
        var tiers = Module[FirstRecharge]!.TaskList.Values;
        // The first order fills the middle tier, the second falls to the lowest, and the third
        // finds no open tier within its price and changes nothing.
        int[][] expected = [[0, 1, 0], [1, 1, 0], [1, 1, 0]];
        foreach (var progress in expected)
        {
            Client.EventMgr.SendEvent(EventEnum.System_OrderPaied, order);
            Assert.Equal(progress, tiers.Select(tier => tier.Progress));
        }
    }

    [Fact]
    public void The_poster_of_the_fund_goes_when_the_fund_is_used_up()
    {
        const int fund = 3;
        var all = Posters();
        foreach (var task in Module[fund]!.TaskList.Values)
            task.SetState(TaskState.Rewarded);
        // Compares the lists before and after, so other posters do not matter.
        Assert.Equal(["成长基金"], all.Except(Posters()));

        static List<string> Posters() => Module.GetActivityList(ActivityType.Notice).ConvertAll(poster => poster.Title);
    }

    [Fact]
    public void Gifts_light_the_way_to_the_city_only_when_they_can_be_opened()
    {
        OnServer(player => player.State["Restore"]!["Exp"] = new System.Text.Json.Nodes.JsonObject { ["Value"] = 0, ["Start"] = player.Now });
        // At the starting level a waiting gift adds no light; from level 5 it adds exactly one.
        Assert.Equal(Lit(false), Lit(true));
        Client.Me.Level.SetLevel(5, 0);
        Assert.Equal(Lit(false) + 1, Lit(true));

        static int Lit(bool hasGift)
        {
            Module.WelfareNotifyMark.ChangeNotify(hasGift);
            return Client.System.NotifyMarkMain.SubNotifyCount;
        }
    }

    [Fact]
    public void An_open_page_counts_the_minutes_that_the_player_spends_on_it()
    {
        var now = Client.System.NowTime;
        // Moves to ten o'clock on day 6 of this week: from day 3 at 15:00 that is three days less
        // five hours, 67 hours.
        Clock.Skip(now.Date.AddDays(6 - now.GetDayOfWeek()).AddHours(10) - now);
        SignIn();
        Query();
        Client.Login.InitLogin();
        MainUI.Show();
        ActivityBoard.Show(Module[WeekendTea]);
        Serve();
        Frames();

        var row = ActivityBoard.instance!.NormalActivity.Object.GetAllBelow<ActivityTaskItem>().Single(row => row.info!.Data.ID == 602);
        Assert.Equal("0/10", row.labProgress.Value);
        // Counts one minute for the open page; the frame after it lets the row show the new
        // number.
        Client.System.CumulativeOnline();
        Frames();
        Assert.Equal("1/10", row.labProgress.Value);
        IgnoreErrors(); // There is no gate to fetch pictures from.
    }

    [Fact]
    public void An_exchange_keeps_its_icons_while_it_is_shown_anew()
    {
        var row = UI.LoadInstance(UI.Dialog.Place, "UI/Item/ExchangeTaskItem").Get<ExchangeTaskItem>()!;
        row.SetItemData(Module[LanternFair]!.GetTaskInfo(501));
        row.posReward.GetBelow<CommonItemIcon>()!.Object.Add<Objects.Probe>();
        // Adding the probe may itself be recorded, so the record is cleared before the refresh. An
        // icon that was destroyed or switched off would leave a call in it.
        Objects.Probe.Forget();
        row.RefreshData();
        Assert.Equal("", Objects.Probe.Calls);
    }

    /// <summary>
    /// Another player asks the server directly, past the client's own checks. The first value of an
    /// answer is its code, and "0" means success.
    /// </summary>
    [Theory]
    [InlineData("Activity.GetTaskReward", 3, 301)]
    [InlineData("Activity.GetTaskReward", 4, 401)]
    [InlineData("Activity.GetTaskReward", LanternFair, 501)]
    [InlineData("Activity.GetTaskReward", FirstRecharge, 1001)]
    [InlineData("Activity.GetTaskReward", 9, 901)]
    [InlineData("Activity.Exchange", Training, 101)]
    public void The_server_gives_nothing_that_is_unpaid_or_unearned(string request, int activity, int task) =>
        Assert.NotEqual("0", Another().Ask(request, activity, task)[0]!.ToJsonString());

    [Fact]
    public void The_tasks_of_a_chain_are_claimed_in_any_order()
    {
        var player = Another();
        // 103 is claimed before 102, so the server must not demand the earlier task first.
        foreach (var task in (int[])[103, 102])
            Assert.Equal("0", player.Ask("Activity.GetTaskReward", Training, task)[0]!.ToJsonString());
    }
}
