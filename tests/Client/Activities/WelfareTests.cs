/*
 * Tests the daily and timed gifts: the money tree, the sign-in calendar, the limited tasks and the
 * carnival. Most tests send requests through the client's modules, let Serve answer them and then
 * compare what the client holds. Since these gifts depend on days and deadlines, Clock.Skip moves
 * time, and the order of skipping, signing in and serving is part of each case. OnServer writes a
 * player's stored state directly where playing up to it would take too long.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using Server.Game;

namespace Tests;

public sealed class WelfareTests : SignedInTest
{
    const int Hour = 3600;

    /// <summary>
    /// Free shakes are used up first and cost nothing: 5 shakes with 2 free ones left cost as much
    /// as the first 3 paid ones, 10 + 20 + 20 = 50. The batch reaches to the end of the present
    /// price step: after 1 paid shake it is 3, after 4 it is 5, and after 8 only 1. The row with 8
    /// paid shakes crosses such a border, which is why two cost 110.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 5, 50, 2)]
    [InlineData(0, 0, 1, 10, 1)]
    [InlineData(0, 1, 3, 60, 3)]
    [InlineData(0, 8, 2, 110, 1)]
    [InlineData(0, 4, 0, 0, 5)]
    public void Shakes_cost_more_in_steps(int freeLeft, int paid, int shakes, int gems, int batch)
    {
        var tree = Client.MoneyTree;
        // Counts on no free shake being used yet, when the remaining number is the whole
        // allowance.
        tree.Info.AlreadyFreeCount = tree.RemainFreeShakeCount - freeLeft;
        tree.Info.AlreadyPayCount = paid;
        Assert.Equal((gems, batch), (tree.CostGemByShakeCount(shakes), tree.BatchUseCount));
    }

    [Fact]
    public void The_server_charges_what_the_client_shows()
    {
        var tree = Client.MoneyTree;
        // Uses up the free shakes, so that all six that follow must be paid for.
        tree.ShakeMoneyTreeFree(tree.RemainFreeShakeCount);
        Serve();
        // Price and gold are read before the shakes, because the price depends on how many have
        // been paid for.
        var left = Client.Me.Gem.Amount - tree.CostGemByShakeCount(6);
        var gold = tree.BaseCoinCount;
        tree.ShakeMoneyTreePay(6);
        Serve();
        Assert.Equal((left, gold), (Client.Me.Gem.Amount, tree.Info.CurrentPayLogs[0].Gold));
    }

    [Fact]
    public void An_answer_of_yesterday_takes_no_shakes_from_today()
    {
        var tree = Client.MoneyTree;
        var free = tree.RemainFreeShakeCount;
        // The request stays open over the end of the day, and its answer, with the old time in it,
        // comes only after CheckDaytime has begun the new one.
        tree.ShakeMoneyTreeFree(free);
        var asked = Client.System.NowTimeStamp;
        Clock.Skip(TimeSpan.FromSeconds(Client.System.Day.End - asked));
        Client.System.CheckDaytime();
        Answer($"[0,[[[{asked},100,1]],777,{asked},100,{free}]]");
        Assert.Equal((free, 0), (tree.RemainFreeShakeCount, tree.Info.AccumulatedGold));
    }

    [Fact]
    public void The_sign_in_day_changes_at_the_day_line_and_one_missed_day_can_be_made_up()
    {
        var signIn = Client.SignIn;
        var now = Client.System.NowTime;
        // Goes to four o'clock on the 4th of the next month, whatever today is. The calendar still
        // counts this as the 3rd, since the third day can be signed, so the day line lies later in
        // the morning.
        Clock.Skip(new DateTime(now.Year, now.Month, 4, 4, 0, 0).AddMonths(1) - now);
        SignIn();
        signIn.RefreshSignIn(null);
        Serve();
        Assert.Equal([SignInState.NotToday, SignInState.NotToday, SignInState.CanSign], States());

        signIn.SignIn(null);
        Serve();
        // Only after today's sign-in can a missed day be made up, and only one: once the first day
        // is done, the second stays NotToday.
        Assert.Equal([SignInState.CanRemedySignIn, SignInState.NotToday, SignInState.AlreadySignIn], States());

        signIn.SignInList![1].RemedySignIn(null);
        Serve();
        Assert.Equal([SignInState.AlreadySignIn, SignInState.NotToday, SignInState.AlreadySignIn], States());
        Assert.Equal(2, signIn.SignInCount);

        // The game goes on over the next day line.
        Clock.Skip(TimeSpan.FromHours(2));
        // There is no new login here. The running client must notice by itself that the day line,
        // which lies within these two hours, has passed.
        Seconds(2);
        Serve();
        Assert.Equal([SignInState.AlreadySignIn, SignInState.NotToday, SignInState.AlreadySignIn], States());

        // Reads the first three days anew at each call, so the same expression serves before and
        // after each step.
        IEnumerable<SignInState> States() => signIn.SignInList!.Values.Take(3).Select(day => day.GetState());
    }

    [Fact]
    public void A_missed_day_that_the_player_cannot_pay_for_leads_to_the_recharge()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        SignInDialog.Show();
        Serve();
        Client.SignIn.SignIn(null);
        Serve();
        Client.Me.Gem.SetAmount(0, null);
        var calendar = SignInDialog.instance!.scrollContent;
        // The list is moved to the missed day and given some frames, as the click below needs a
        // cell that shows it. Days count from 1 and the index from 0.
        calendar.Index = Client.SignIn.FindFirstRemedy() - 1;
        Frames(30);
        calendar.GetItemList().OfType<SignInItem>().Single(cell => cell && cell.goRemedy.Active).OnPointerClick(new());
        NoticeTip.TipDatas[0].OkAction!();
        Assert.Contains("元宝不足", NoticeTip.TipDatas[^1].Content);
        // Serve returns the requests it has handled. An empty result proves that the client did
        // not ask the server for something it knows the player cannot pay for.
        Assert.Empty(Serve());
    }

    [Fact]
    public void A_limited_task_that_is_done_early_leaves_the_next_one_its_whole_time()
    {
        OnServer(player =>
        {
            player.State["LimitTimeTask"] = new JsonObject { ["StartTime"] = player.Now };
            player.State.Object("Campaign")["ClearLevel"] = 1004;
        });
        Client.LimitTimeTask.UpdateInfo(null);
        Serve();
        // Eleven hours are within the twelve of the first task. Winning stage 1005 completes it
        // early, and the second must then have its full 24 hours instead of 25 or 23.
        Clock.Skip(TimeSpan.FromHours(11));

        var stage = Client.Campaign[1005]!;
        stage.FightBoss(null);
        Serve();
        stage.GameWin(null);
        Serve();
        Assert.True(Client.LimitTimeTask.TaskInfoDic["1"].IsCompleted);
        Assert.Equal(24 * Hour, Client.LimitTimeTask.TaskInfoDic["2"].RemainTime);
    }

    [Fact]
    public void A_limited_task_starts_when_the_one_before_has_run_out()
    {
        OnServer(player =>
        {
            // The first task ran out an hour ago: it lasts 12 hours and the second 24, so 12 + 24
            // - 13 leaves 23 hours.
            player.State["LimitTimeTask"] = new JsonObject { ["StartTime"] = player.Now - 13 * Hour };
            player.State.Object("Campaign")["ClearLevel"] = 1005;
            player.State.Object("Campaign").Object("Info").Remove("1010");
        });
        var module = Client.LimitTimeTask;
        module.UpdateInfo(null);
        Serve();

        Assert.True(module.TaskInfoDic["1"].Rewarded);
        Assert.Equal(23 * Hour, module.TaskInfoDic["2"].RemainTime);
        bool? paid = null;
        module.TaskInfoDic["1"].GetReward((success, _) => paid = success);
        Serve();
        // A task that ran out counts as rewarded on the client, and the server must not pay for it
        // either.
        Assert.False(paid);
    }

    [Fact]
    public void A_limited_task_that_is_done_too_late_gives_way_to_the_next_one()
    {
        OnServer(player =>
        {
            player.State["LimitTimeTask"] = new JsonObject { ["StartTime"] = player.Now };
            player.State.Object("Campaign")["ClearLevel"] = 1004;
        });
        var module = Client.LimitTimeTask;
        module.UpdateInfo(null);
        Serve();
        // The stage is won an hour after the first task ended. The second has run since then, so
        // it has 23 hours left and gets no fresh start.
        Clock.Skip(TimeSpan.FromHours(13));

        var stage = Client.Campaign[1005]!;
        stage.FightBoss(null);
        Serve();
        stage.GameWin(null);
        Serve();
        Assert.Equal(("2", 23 * Hour), (module.GetShowTask()!.ID, module.GetShowTask()!.RemainTime));
    }

    [Fact]
    public void After_the_carnival_its_claimed_tasks_stay_claimed()
    {
        Client.Carnival.GetCarnival(null);
        Serve();
        Client.Carnival.GetTaskInfo(1, 11, 1)!.GetReward(null);
        Serve();
        // Goes one minute past the end, counted from the client's present time.
        Clock.Skip(TimeSpan.FromSeconds(Client.Carnival.Activity!.EndTime - Client.System.NowTimeStamp + 60));
        Client.Carnival.GetCarnival(null);
        Serve();
        Assert.Equal(TaskState.Rewarded, Client.Carnival.GetTaskInfo(1, 11, 1)!.State);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void The_carnivals_main_reward_comes_by_letter_to_those_who_forget_it(bool isTaken, int letters)
    {
        Client.Carnival.GetCarnival(null);
        Serve();
        Client.Carnival.GetTaskInfo(1, 11, 1)!.GetReward(null);
        Serve();
        Clock.Skip(TimeSpan.FromSeconds(Client.Carnival.Activity!.EndTime - Client.System.NowTimeStamp + 60));
        // The main reward can still be fetched a minute after the end, and whoever does so gets no
        // letter.
        if (isTaken)
            Client.Carnival.Activity.GetReward(null);
        Serve();
        // Signing in on several days shows that the letter comes once and not with each login.
        for (var day = 0; day < 5; day++)
        {
            Clock.Skip(TimeSpan.FromDays(1));
            SignIn();
        }
        Client.Mailbox.FetchMailList(null);
        Serve();
        Assert.Equal(letters, Client.Mailbox.GetMailList().Count(mail => mail.Title == "庙会散场的谢礼"));
    }

    [Fact]
    public void A_carnival_that_only_a_wrong_clock_has_ended_still_pays_its_main_reward()
    {
        Client.Carnival.GetCarnival(null);
        Serve();
        Client.Carnival.GetTaskInfo(1, 11, 1)!.GetReward(null);
        Serve();
        // The first jump ends the carnival too early, the second goes back into it, and the third
        // ends it once more. Two letters are expected, so the early one must not use up the one
        // for the later end.
        foreach (var days in (int[])[20, -20, 20])
        {
            Clock.Skip(TimeSpan.FromDays(days));
            SignIn();
        }
        Client.Mailbox.FetchMailList(null);
        Serve();
        Assert.Equal(2, Client.Mailbox.GetMailList().Count(mail => mail.Title == "庙会散场的谢礼"));
    }

    [Fact]
    public void Carnival_progress_survives_a_login()
    {
        Client.Carnival.GetCarnival(null);
        Serve();
        Client.Carnival.GetTaskInfo(1, 11, 1)!.GetReward(null);
        // Raises the count on this task without claiming it, so that claimed tasks (1) and
        // progress within a task (2) can be told apart after the login.
        Client.Carnival.GetTaskInfo(1, 11, 3)!.TaskChecker.SetStat("UseMoneyTree", 2);
        Serve();
        SignIn();
        var cached = Client.Carnival.Activity!;
        Client.Carnival.GetCarnival(null);
        Serve();

        // The login must keep the known object, and the later query must fill it rather than put
        // another in its place.
        Assert.Same(cached, Client.Carnival.Activity);
        Assert.Equal((1, 2), (cached.TaskProgress, Client.Carnival.GetTaskInfo(1, 11, 3)!.Progress));
        Assert.Equal(TaskState.Locked, Client.Carnival.GetTaskInfo(4, 41, 1)!.State);
    }
}
