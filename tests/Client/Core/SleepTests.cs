/*
 * Checks what the client does when its clock jumps, forward as after a sleep or back as when a
 * wrong clock is put right. Most tests prepare the player on the server, through Begin or
 * OnServer, and then jump with SleepUntil or PutClock. Both let frames run and the server answer,
 * so that the client can notice the jump and catch up. The tests then look at the requests it
 * sent, the events collected in told, and the values or screens, often signing in again to compare
 * them with the server's state.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using Server.Game;

namespace Tests;

/// <summary>The game stays open while the computer sleeps: the clock jumps, and no frame has run in between.</summary>
public sealed class SleepTests : SignedInTest
{
    /// <summary>
    /// The WeekCount of a player who has finished the rings of the week. A new week brings
    /// RingCount back to 1.
    /// </summary>
    const int RingsDone = 51;

    /// <summary>
    /// What the client asks again when a calendar day begins. rounds.Intersect(asked) keeps the
    /// order of this array, so comparing it with rounds demands all five names but not their order.
    /// </summary>
    static readonly string[] rounds = ["Activity.QueryActivity", "Carnival.GetCarnival", "Mall.InitLimitHero", "Mall.InitLuckyOne", "Turn.GetTurn"];

    readonly List<string> told = [];

    void Begin(Action<Server.Game.Player> change)
    {
        // OnServer signs in again, so it comes before the listeners, and told holds nothing of
        // what the sign-in brings.
        OnServer(change);
        Client.Login.InitLogin(); // It hears of new levels.
        UI.EventMgr.RegisterListener();
        Client.EventMgr.AddListener(EventEnum.Player_LevelUp, (_, args) => told.Add($"{args[0]} to {args[1]}"));
        Client.EventMgr.AddListener(EventEnum.System_OverDay, (_, _) => told.Add("day"));
    }

    void BeginWithAllRingsDone() => Begin(player =>
    {
        player.State.Object("RingTask")["WeekCount"] = RingsDone;
        player.State.Object("RingTask").Object("Info").Clear();
    });

    /// <summary>Wakes up at this hour of a day in March 2026 and returns the requests of the first seconds.</summary>
    List<string> SleepUntil(int day, int hour)
    {
        told.Clear();
        // The difference is negative when the client's clock is already past that hour, and then
        // time goes back.
        Clock.Skip(new DateTime(2026, 3, day, hour, 0, 0) - Client.System.NowTime);
        List<string> asked = [];
        // Answers can lead to new requests some frames later, so frames and server take turns
        // three times.
        for (var i = 0; i < 3; i++)
        {
            Seconds(3);
            asked.AddRange(Serve().Select(request => request.Split(' ')[0]));
        }
        return asked;
    }

    [Fact]
    public void Levels_reached_asleep_open_and_pay_what_they_do_awake()
    {
        // Levels[n].Exp is the experience at which level n + 1 begins, so one less keeps the
        // player just below the level that opens the function.
        var before = Client.FuncMgr.GetFunc("Mall.LuckyOne")!.TargetPlayerLevel - 1;
        var exp = Client.Player.Levels[before].Exp - 1;
        Begin(player => player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = exp, ["Start"] = player.Now });
        Assert.False(Client.FuncMgr.GetFunc("Mall.LuckyOne")!.Unlocked);
        var asked = SleepUntil(11, 12);
        // Several levels are passed in the sleep, but they come as one event and one reward
        // request.
        Assert.Equal([$"{before} to {Client.Me.Level.NowLevel}"], told);
        Assert.True(Client.Me.Level.NowLevel > before + 1);
        Assert.True(Client.FuncMgr.GetFunc("Mall.LuckyOne")!.Unlocked);
        Assert.Single(asked, "Player.GetLevelUpReward");
        Assert.Single(asked, "Mall.InitLuckyOne"); // Until its level the server keeps quiet about it.
        Assert.NotNull(Client.Mall.MallLuckyOne);
    }

    [Fact]
    public void Packages_are_announced_only_when_their_shop_is_open()
    {
        Begin(player => player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = 0, ["Start"] = player.Now });
        Client.Mall.QueryPackage(false, null);
        Serve();
        // The query has been answered, but the mark stays dark until the sleep brings the level
        // that opens the shop.
        Assert.False(Client.Mall.MallPackageNotifyMark);
        SleepUntil(11, 12);
        Assert.True(Client.Mall.GetMallPackageFunc()!.Unlocked);
        Assert.True(Client.Mall.MallPackageNotifyMark);
    }

    [Fact]
    public void The_highest_level_is_reported_when_it_comes_by_time()
    {
        // One point short of level 100, so time alone carries the player over.
        var exp = Client.Player.Levels[99].Exp - 1;
        Begin(player => player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = exp, ["Start"] = player.Now });
        Assert.Equal(99, Client.Me.Level.Level);
        Assert.Single(SleepUntil(11, 11), "Player.UserLevelFull");
    }

    [Fact]
    public void A_night_asleep_is_rewarded_once_like_one_away()
    {
        Begin(_ => { });
        Seconds(3);
        // Marks the greeting as done, after which RecordIdleTime starts the time away afresh.
        // Before the greeting it has to leave the recorded time alone, or the hours not yet
        // rewarded would be lost.
        UIEventManager.hasShowHookReward = true;
        UIEventManager.RecordIdleTime();
        Assert.Single(SleepUntil(11, 23), "Campaign.HookReward");
        Assert.True(UI.EventMgr.Greetings.Has(Greeting.IdleReward));
        Assert.InRange(Client.System.GetHookTime(), 0, 60);
        UIEventManager.RecordIdleTime();
        // The same hour again, so no more than seconds lie between and nothing is due.
        Assert.DoesNotContain("Campaign.HookReward", SleepUntil(11, 23));
    }

    [Fact]
    public void An_open_choice_shows_what_the_night_has_brought()
    {
        Begin(_ => { });
        Seconds(3);
        UIEventManager.hasShowHookReward = true;
        UIEventManager.RecordIdleTime();
        MainUI.Show();
        SelectItemDialog.Show(ItemType.ExpPotion, null);
        Seconds(3);
        var held = Held();
        SleepUntil(11, 23);
        // If the night had brought nothing, the next check would pass even with a list that was
        // never refreshed.
        Assert.NotEqual(held, Held());
        Assert.Equal(Held(), SelectItemDialog.instance!.content.GetItemList().Cast<CommonSelectItemIcon>().Select(cell => cell.Icon.labAmount!.Value));

        static List<string> Held() =>
            Client.Item.GetItems(ItemClass.All).FindAll(item => item is { ItemType: ItemType.ExpPotion, NowAmount: > 0 }).ConvertAll(potion => $"{potion.NowAmount:#,0}");
    }

    [Fact]
    public void The_time_away_is_kept_until_it_has_been_rewarded()
    {
        Begin(_ => { });
        Client.System.RecordHookTime();
        Clock.Skip(TimeSpan.FromHours(8));
        UIEventManager.RecordIdleTime(); // The window is minimised before the city has greeted the player.
        Assert.InRange(Client.System.GetHookTime(), 8 * 3600, 8 * 3600 + 60);
    }

    [Fact]
    public void A_Sundays_midnight_brings_new_rounds_and_Monday_morning_a_new_day_and_week()
    {
        BeginWithAllRingsDone();
        SleepUntil(15, 23);
        // A count of the day that must outlive midnight and fall to 0 with the new game day.
        Client.System.DailyValue["BuyStamina"] = 2;
        // The 16th is a Monday. At 1 o'clock the rounds are asked again, while daily counts and
        // rings wait for the game day, which begins between 1 and 6.
        var asked = SleepUntil(16, 1);
        Assert.Equal(rounds, rounds.Intersect(asked));
        Assert.DoesNotContain("day", told);
        Assert.Equal((2, RingsDone), (Client.System.DailyValue["BuyStamina"].OptInt(0), Client.RingTask.RingCount));

        asked = SleepUntil(16, 6);
        Assert.Single(told, "day");
        Assert.Equal((0, 1), (Client.System.DailyValue["BuyStamina"].OptInt(0), Client.RingTask.RingCount));
        Assert.Contains("Mall.QueryPackage", asked);
    }

    [Fact]
    public void What_is_done_in_the_first_second_of_a_day_counts_for_that_day()
    {
        Begin(player => player.State.Object("Restore")["Stamina"] = new JsonObject { ["Value"] = 50, ["Start"] = player.Now });
        var end = Client.System.Day.End;
        // Jumps to five seconds before the end of the day, of which three pass. The loop then goes
        // frame by frame, so the purchase falls right at the start of the new day, whose reset
        // must not wipe it.
        Clock.Skip(TimeSpan.FromSeconds(end - Client.System.NowTimeStamp - 5));
        Seconds(3);
        Serve();
        while (Client.System.NowTimeStamp < end)
            Frames();
        Client.Me.Stamina.BuyStamina(null);
        Serve();
        Seconds(3);
        Assert.Equal(1, Client.Me.Stamina.TodayBuyTimes);
    }

    [Fact]
    public void A_server_that_fails_to_tell_the_time_is_not_asked_in_every_frame()
    {
        Begin(_ => { });
        Seconds(3);
        Serve();
        Clock.Skip(TimeSpan.FromHours(8));
        var asked = 0;
        // Plays a server that answers with an error for 9 seconds of game time. A question in each
        // frame would go far beyond 6.
        for (var end = Time.Now + 9; Time.Now < end; Frames())
            for (; Client.DataPack.FindPack(static pack => pack.A == "TimeStamp") != null; asked++)
                Answer("""[2003,[1,"no","no"]]""");
        Assert.InRange(asked, 3, 6);
        Serve();
        Seconds(3);
        Serve();
        Assert.True(Client.System.CheckClock());
    }

    [Fact]
    public void Three_days_are_one_new_day()
    {
        BeginWithAllRingsDone();
        // A Monday lies in between, so the rings begin anew, yet the days slept through come as
        // one event.
        var asked = SleepUntil(17, 10);
        Assert.Single(told, "day");
        Assert.Equal(1, Client.RingTask.RingCount);
        Assert.Equal(rounds, rounds.Intersect(asked));
        SleepUntil(17, 12);
        Assert.DoesNotContain("day", told);
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_put_right_takes_nothing_back()
    {
        Begin(player =>
        {
            player.State.Object("Restore")["Stamina"] = new JsonObject { ["Value"] = 50, ["Start"] = player.Now };
            player.State["SkillPoint"] = new JsonObject { ["Value"] = 3, ["RestoreStart"] = player.Now };
        });
        Seconds(3);
        Client.System.DailyValue["BuyStamina"] = 2;
        var held = Held();
        Clock.Skip(TimeSpan.FromDays(-2));
        Seconds(6);
        Serve();
        Seconds(3);
        // The gains were counted up to a time that now lies ahead, and they must not shrink for
        // that.
        Assert.Equal(held, Held());
        Assert.Equal(0, Client.System.DailyValue["BuyStamina"].OptInt(0)); // The server counts another day, too.
        // Signing in loads the server's figures, so the server must have kept the same values.
        SignIn();
        Assert.Equal(held, Held());

        static long[] Held() =>
            [Client.Me.Gold.NowValue, Client.Me.Level.NowValue, Client.Me.Stamina.NowValue, Client.Me.AdventureValue.NowValue, Client.Hero.SkillPoint!.NowValue];
    }

    [Theory]
    [InlineData(0, TaskState.Rewarded)]
    [InlineData(1, TaskState.Completed)]
    public void A_daily_reward_counts_for_the_day_on_which_it_was_paid(int daysLate, TaskState state)
    {
        var task = Client.Task.First(task => task is DailyTaskInfo { CanGetReward: true });
        task.GetReward(null);
        // Moves the login time ahead by whole days while the answer is still on its way. With 1
        // the reward belongs to the day before, so the task of the new day stays Completed.
        Client.System.LoginTime += daysLate * GameClient.GameDay.Length;
        Serve();
        Assert.Equal(state, task.State);
    }

    [Fact]
    public void What_only_a_wrong_clock_had_given_is_taken_off_the_purse_and_grows_anew()
    {
        var exp = Client.Player.Levels[54].Exp - 1;
        Begin(player => player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = exp, ["Start"] = player.Now });
        Seconds(3);
        var shown = Client.Me.Gold.NowValue;
        var real = shown;
        // shown follows the events alone, so it would differ from the purse if a correction went
        // untold.
        Client.EventMgr.AddListener(EventEnum.Player_GoldChange, (_, args) => shown = (long)args[1]);
        PutClock(hours: 8);
        Assert.True(shown > real);
        Assert.Single(told);

        PutClock(hours: -8);
        Assert.Equal((real, real), (Client.Me.Gold.NowValue, shown));
        Assert.Equal(["54 to 56"], told); // The levels stay.
        Seconds(60);
        Assert.Equal(real + Client.Me.Gold.RestoreValue, shown);
        exp = (int)Client.Me.Level.NowValue;
        SignIn();
        Assert.Equal(exp, Client.Me.Level.NowValue);
    }

    /// <summary>
    /// The first seconds let the client notice the jump and ask for the time, Serve answers, and
    /// the last seconds let it act on the answer.
    /// </summary>
    void PutClock(int hours)
    {
        Clock.Skip(TimeSpan.FromHours(hours));
        Seconds(3);
        Serve();
        Seconds(3);
    }

    [Fact]
    public void Free_draws_and_gifts_for_time_online_wait_no_hours_for_a_clock_that_was_ahead()
    {
        const int level = 50;
        PutClock(hours: 8);
        OnServer(player =>
        {
            player.Profile["Level"] = level;
            player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = Client.Player.Levels[level - 1].Exp - 1, ["Start"] = player.Now };
        });
        var altar = Client.Altar[1]!;
        altar.FreeCall(null);
        Serve();
        Seconds(3);
        PutClock(hours: -8);
        // The free call was stamped by the fast clock. With that stamp left as it was, the wait
        // would be FreeCD plus 8 hours.
        Assert.InRange(altar.FreeCDTime, 1, altar.Data.FreeCD);
        Assert.InRange(Client.Campaign.AlreadyOnlineTime, 0, 60);
    }

    [Fact]
    public void Nothing_at_home_and_no_hero_away_waits_hours_for_a_clock_that_was_ahead()
    {
        PutClock(hours: 8);
        OnServer(player =>
        {
            var home = player.State.Object("Home");
            home["LastUpdateTime"] = player.Now;
            home.Object("FateTree")["BuildStamp"] = player.Now;
            home.Object("PracticePond").Object("Grids")["1"]!["StartTime"] = player.Now;
            home.Object("AdmireStar").Object("Chest")["1"]!["StartTime"] = player.Now;
            player.Today.Object("Home")["LastWaterTime"] = player.Now;
            player.Today.Object("Home")["WaterNum"] = 1;
            player.State.Object("Immortal").First().Value!["StartTime"] = player.Now;
        });
        Seconds(3);
        var waits = Waits();
        // A wait that is already over could not show whether it has grown, so all of them must
        // still run.
        Assert.All(waits, wait => Assert.True(wait > 0));
        var clean = Client.Me.Home!.CleanValue;
        PutClock(hours: -8);
        Assert.All(waits.Zip(Waits()), wait => Assert.InRange(wait.Second, wait.First - 60, wait.First));
        Assert.Equal(clean, Client.Me.Home.CleanValue);
        var held = Waits();
        // The server has to correct its own stamps as well, or signing in would bring the long
        // waits back.
        SignIn();
        Assert.Equal(held, Waits());

        static long[] Waits()
        {
            var home = Client.Me.Home!;
            return
            [
                home.FateTreeInfo.LeftTime, home.FateTreeInfo.LeftCDTime, home.PracticePond.PracticeGridInfo[1].LeftPracticTime,
                home.AdmireStar.HomeChestList[1].LeftOpenSeconds,
                Client.ImmortalTask.GetTaskInfoList().Max(task => task.StartTime + task.Duration * 60 - Client.System.NowTimeStamp),
            ];
        }
    }

    [Fact]
    public void Open_pages_follow_a_clock_that_was_ahead()
    {
        Begin(player => player.State["RingTask"]!["Info"] = new JsonObject { ["ID"] = "103", ["StartTime"] = player.Now, ["State"] = 1 });
        MainUI.Show();
        PutClock(hours: 8);
        RingTaskBoard.Show();
        Seconds(1);
        Assert.True(RingTaskBoard.instance!.IsReached);
        // Takes the occupied slot with the latest start, the one most likely to begin in the
        // future once the clock goes back.
        Client.Mine.InitInfo(4, 1, static (_, slots) => Client.Mine.CurrentMine = slots.Where(static slot => slot.IsOccupied).MaxBy(static slot => slot.StartTime));
        Serve();

        PutClock(hours: -8);
        // The page is not opened again: it has to fall back from reached to counting down by
        // itself.
        Assert.StartsWith("倒计时", RingTaskBoard.instance.txtRemainTime.Value);
        var slot = Client.Mine.CurrentMine!;
        Assert.InRange(slot.RemainSafeTime, 0, slot.Data.SafeTime);
        Assert.All(slot.ExpectRobProfit, static item => Assert.InRange(item.Amount, 0, int.MaxValue));
    }

    [Fact]
    public void The_activities_of_a_wrong_day_give_way_to_those_of_today()
    {
        Begin(_ => { });
        SleepUntil(12, 23);
        SleepUntil(13, 1);
        // Goes back from the 13th to the evening of the 12th, so the skip is negative and the date
        // changes once more.
        Assert.Equal(rounds, rounds.Intersect(SleepUntil(12, 23)));
    }

    [Fact]
    public void Late_answers_about_yesterday_use_up_nothing_of_the_new_day()
    {
        var home = Client.Me.Home!;
        var errand = Client.ImmortalTask.GetTaskInfoList().Find(task => task.StartTime == 0)!;
        // The four requests wait unanswered until the next day. Answer takes the oldest first, so
        // the replies below must keep the order of these calls.
        home.Family.ClearMySelf(null);
        home.FateTreeInfo.WaterItem(home.FateTreeInfo.items[1], null);
        errand.Start(new(), null);
        Client.RingTask.RefreshInfo(true, null);
        Clock.Skip(TimeSpan.FromDays(1));
        Client.System.CheckDaytime();
        foreach (var answer in (string[])["[95,0,1,[]]", "[[],0]", "[1]", "[[],1,[]]"])
            Answer($"[0,{answer}]");
        // The errand itself still takes its answer, while the counts of the new day must stay at
        // 0.
        Assert.Equal(1, errand.StartTime);
        Assert.Equal(
            (0, 0, 0, 0),
            (home.Family.SweepCount, home.FateTreeInfo.MyTodayWaterNum, Client.ImmortalTask.TodayStartedTimes, Client.RingTask.TodayRefreshedTimes));
    }

    [Fact]
    public void The_screen_in_front_shows_the_new_days_counts()
    {
        Begin(_ => { });
        MainUI.Show();
        (string Counter, Action Open, Func<string> Shown)[] cases =
        [
            ("MazeUseSweepTimes", MazeTowerBoard.Show, () => Screen<MazeTowerBoard>().txtLeftUse.Value),
            ("Glory_Played", GloryBoard.Show, () => Screen<GloryBoard>().txtLastNum.Value),
            ("ConquestTimes", ConquestBoard.Show, () => Screen<ConquestBoard>().labResetTimes.Value),
        ];
        foreach (var (i, (counter, open, shown)) in cases.Index())
        {
            open();
            Serve();
            Refresh();
            var unused = shown();
            Client.System.DailyValue[counter] = 1;
            Refresh();
            Assert.NotEqual(unused, shown());
            // Each case sleeps to a date of its own, from the 12th on, so that a new day comes
            // while its screen is open. The text must return to its unused form without a call to
            // open or Refresh.
            SleepUntil(12 + i, 10);
            Assert.Equal(unused, shown());
        }

        static T Screen<T>() where T : BaseUI => (T)UI.Dialog.GetBaseUI(UI.Dialog.CurrentMenu)!;

        void Refresh()
        {
            UI.Dialog.Refresh();
            Serve();
        }
    }

    public override void Dispose()
    {
        // Begin registers listeners on this static manager, and without the reset they would still
        // be there in later tests.
        UI.EventMgr.Reset();
        base.Dispose();
    }
}
