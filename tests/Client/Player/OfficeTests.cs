/*
 * Drives the client's office features as a signed-in player: the daily quiz and its salary,
 * stamps, the promotion mark and the marks of new head frames. Client calls leave requests
 * waiting; Serve has the server answer them, while Answer supplies a handwritten reply and returns
 * the request it belongs to. Skipping Clock moves time, and the tests then call CheckDaytime or
 * CheckTimer so that the client acts on it. SignIn loads the state again, which shows what was
 * really kept.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class OfficeTests : SignedInTest
{
    static ModOfficer Office => Client.Officer;

    [Fact]
    public void The_salary_never_falls_below_its_base_and_is_paid_once_a_day()
    {
        var gold = Client.Me.Gold.NowValue;
        Office.BeginJudge(45, Client.System.NowTimeStamp, null);
        // A right answer adds 2500 and a wrong one takes 1500, but never below 10000: 10000 stays,
        // then 12500, 11000, 9500 raised to 10000, and at last the 12500 that is paid.
        foreach (var (isRight, salary) in new[] { (false, 10000), (true, 12500), (false, 11000), (false, 10000), (true, 12500) })
        {
            var question = Office.GetQuesion();
            // Gives the verdict Type == 1 when the round should be right, and its opposite
            // otherwise.
            Assert.Equal(isRight, Office.Answer(new(question.ID, question.Judge.Type == 1 == isRight)));
            Assert.Throws<InvalidOperationException>(() => Office.Answer(new(question.ID, true)));
            Assert.Equal(salary, Office.JudgeGold);
        }
        Office.EndJudge();
        Office.EndJudge();
        Serve();
        SignIn();
        Assert.Equal((gold + 12500, false), (Client.Me.Gold.NowValue, Office.IsGetSalaryable));
    }

    [Fact]
    public void A_quiz_that_runs_past_five_o_clock_leaves_the_new_day_its_salary()
    {
        var now = Client.System.NowTimeStamp;
        // Starts 20 seconds before the day ends, so the 45-second quiz finishes 25 seconds into
        // the new day.
        Clock.Skip(TimeSpan.FromSeconds(new GameDay(now).End - now - 20));
        Office.BeginJudge(45, Client.System.NowTimeStamp, null);
        Clock.Skip(TimeSpan.FromSeconds(45));
        Client.System.CheckDaytime();
        Client.Timer.CheckTimer();
        Serve();
        Assert.True(Office.SalaryNotify.IsNotify);
        SignIn();
        Assert.True(Office.IsBeginJudgeable);

        Office.BeginJudge(45, Client.System.NowTimeStamp, null);
        Office.ForceQuitJudge(null);
        Serve();
        Assert.False(Office.IsBeginJudgeable);
    }

    [Fact]
    public void A_late_answer_about_yesterdays_salary_leaves_the_new_day_its_own()
    {
        // This request stays unanswered until the day has turned; its reply must not use up the
        // new day's quiz.
        Office.ForceQuitJudge(null);
        Clock.Skip(TimeSpan.FromDays(1));
        Client.System.CheckDaytime();
        Assert.StartsWith("Officer.ReceiverSalary", Answer("[0,[false]]"));
        Assert.True(Office.IsBeginJudgeable);
    }

    [Fact]
    public void A_new_stamp_outlives_the_end_of_the_one_it_replaced()
    {
        Office.ActivateStamp(Office.Stamps[3], null);
        Serve();
        // The leaps add up: stamp 3 is still held after 9 days and gone after 16.
        foreach (var (days, stamp) in new (int, int?)[] { (9, 3), (7, null) })
        {
            Clock.Skip(TimeSpan.FromDays(days));
            Client.Timer.CheckTimer();
            Assert.Equal(stamp, Office.NowStamp?.ID);
        }
    }

    [Fact]
    public void The_open_list_of_stamps_shows_when_one_ends()
    {
        Client.Login.InitLogin();
        GameUI.MainUI.Show();
        Office.ActivateStamp(Office.Stamps[3], null);
        Serve();
        GameUI.OfficerStampDialog.Show();
        Frames(10);
        Assert.True(IsShownAsHeld());
        Clock.Skip(TimeSpan.FromDays(16));
        Client.Timer.CheckTimer();
        // No frame runs after CheckTimer, so the open list must change within that call.
        Assert.False(IsShownAsHeld());

        static bool IsShownAsHeld() => GameUI.OfficerStampDialog.instance!.Object.GetAllBelow<GameUI.OfficerStampItem>().Exists(cell => cell.goActived.Active);
    }

    [Fact]
    public void Honour_from_any_reward_lights_the_promotion()
    {
        Client.Me.Honour = 0;
        var honour = Client.Item.FindItemByType(ItemType.RewardHonour)!.ID;
        Client.Bag.ApplyItemAmount([new JArray { honour, 0, Office.NextOfficer!.Honour }], null);
        Client.CheckNotify();
        Assert.True(Office.PromotionNotify.IsNotify);
    }

    [Fact]
    public void Marks_of_new_frames_follow_their_ids_when_the_table_has_changed()
    {
        // Marks are matched by ID and not by position: 7 finds no frame and is dropped, 31904
        // stays new, 31901 stays read.
        CacheFile.Save("Readable/HeadFrame", """[{"ID":7,"IsRead":false},{"ID":31904,"IsRead":false},{"ID":31901,"IsRead":true}]""");
        SignIn();
        Assert.Equal([31904], Client.Player.GetHeadFrameList().Where(frame => !frame.Readed).Select(frame => frame.ID));
        Assert.True(Client.Player.NotifyMark.IsNotify);

        Client.Player.GetHeadFrameList().ForEach(frame => frame.Readed = true);
        Client.Player.GetHeadIcon(31805);
        SignIn();
        Assert.Equal((true, false), (Client.Player[31805]!.Notify.IsNotify, Client.Player.NewFrameNotify.IsNotify));
    }
}
