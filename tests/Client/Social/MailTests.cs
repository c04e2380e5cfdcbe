/*
 * Exercises the mailbox: reading, attachments, the mark for new mail, expiry, and the letters that
 * bring unclaimed rewards. Open() fetches the list and reads one mail by its title, and
 * Forgotten() builds on it to list what a reward letter holds. The later tests earn something,
 * move the clock past the end of a day or round, usually sign in again, and compare that letter
 * with what was left unclaimed.
 */
using GameClient;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack.Socket;

namespace Tests;

public sealed class MailTests : SignedInTest
{
    static ModMailbox Mailbox => Client.Mailbox;

    /// <summary>
    /// Needs two rounds of Serve(), since the mail must be in the list before its content can be
    /// asked for. First() throws if no mail has the title, and takes the foremost if several do.
    /// </summary>
    Mail Open(string title)
    {
        Mailbox.FetchMailList(null);
        Serve();
        var mail = Mailbox.GetMailList().First(mail => mail.Title == title);
        mail.GetContent(null);
        Serve();
        return mail;
    }

    [Fact]
    public void Only_a_mail_that_was_unread_lowers_the_count_and_never_below_zero()
    {
        // No check for new mail has run yet, so the count is still 0 and reading an unread mail
        // must not make it -1.
        Open("万灯会请柬");
        Assert.Equal(0, Mailbox.NewMailCount);

        Mailbox.CheckNewMail(null);
        Serve();
        var unread = Mailbox.NewMailCount;
        Open("小钟的手记");
        // Read a second time on purpose: the two calls together may lower the count by only one.
        Open("小钟的手记");
        Assert.Equal(unread - 1, Mailbox.NewMailCount);
        Assert.Equal([true, true], Mailbox.GetMailList()[^2..].Select(mail => mail.IsRead));
    }

    [Fact]
    public void A_mail_that_comes_while_the_list_is_shown_stays_announced()
    {
        Open("渡口来信");
        Mailbox.GetAllAttachment((_, _, _, _) => { });
        Serve();
        // Hands the push message straight to the client's socket, without fetching the list again.
        WebSocketPack.Ins.Dispatch(new(JObject.Parse("""{"M":"Mail","A":"OnNewMail","P":[]}""")));
        Mailbox.CheckNotify();
        Assert.True(Mailbox.NotifyMark);
    }

    [Fact]
    public void A_letter_that_expires_unread_is_no_longer_announced()
    {
        Mailbox.CheckNewMail(null);
        Open("渡口来信");
        Assert.True(Mailbox.NotifyMark);
        Clock.Skip(TimeSpan.FromDays(40));
        // Starts as true, so that the test also fails if the callback never runs.
        var isAnnounced = true;
        Mailbox.GetAllAttachment((_, _, _, _) =>
        {
            Mailbox.CheckNotify(); // New letters follow the answer.
            isAnnounced = Mailbox.NotifyMark;
        });
        Serve();
        Assert.False(isAnnounced);
    }

    /// <summary>The machine's clock may have been wrong, so that they become valid again.</summary>
    [Fact]
    public void Letters_that_have_run_out_are_kept_as_long_as_they_are_unread_or_hold_something()
    {
        Open("渡口来信");
        Open("小钟的手记");
        // By now the first letter has been opened but still holds its gift, and the invitation has
        // not been opened at all. Only the third is both read and empty, so it alone may go.
        Clock.Skip(TimeSpan.FromDays(40));
        SignIn();
        List<string> kept = [];
        OnServer(player => kept = [.. Server.Game.Letters.All(player).Select(letter => (string)letter.Value!["Title"]!)]);
        Assert.Contains("渡口来信", kept);
        Assert.Contains("万灯会请柬", kept);
        Assert.DoesNotContain("小钟的手记", kept);
    }

    [Fact]
    public void Attachments_are_paid_once_whichever_way_they_are_taken()
    {
        var gems = Client.Me.Gem.Amount;
        var mail = Open("渡口来信");
        // Opening a mail does not make it read while its attachment is still waiting.
        Assert.False(mail.IsRead);
        // Three claims on the same gift are made before Serve(): the first succeeds, the second is
        // refused, and the collective one must add nothing, so that the gems rise by 300 just
        // once.
        mail.GetAttachment((success, _, _) => Assert.True(success));
        mail.GetAttachment((success, _, _) => Assert.False(success));
        Mailbox.GetAllAttachment((_, _, _, _) => { });
        Serve();
        Assert.Equal(gems + 300, Client.Me.Gem.Amount);
        Assert.True(Mailbox.NotifyMark); // Letters without gifts still wait for a reader.
        Mailbox.GetAllAttachment((_, _, _, _) => { });
        Serve();
        Assert.False(Mailbox.NotifyMark);
    }

    /// <summary>
    /// Sorted by item and then by amount, so that the order inside the letter does not matter but
    /// expected lists must be ascending. When several such letters have come, the latest must stand
    /// first in the list for this to find it.
    /// </summary>
    List<(int Item, int Amount)> Forgotten() => [.. Open("忘了领的奖励").Attachment.Select(gift => (gift.Data.ID, gift.Amount)).Order()];

    [Fact]
    public void What_a_day_has_earned_comes_by_letter_when_nobody_claims_it()
    {
        // The chests that all players have opened at the world boss and in the guild, what three cards bring, and a gift for having come.
        (int, int)[] always = [(10100, 78000), (10200, 250), (10500, 20), (11000, 5), (20400, 60), (30500, 1), (30800, 1), (30801, 1), (30802, 1)];
        // The first day adds to the usual gifts 14000 of item 10100 (78000 to 92000), 10 of item
        // 10200, and the items 10600, 20100 and 30401. Nothing is played on the second day, so
        // that its letter holds the usual gifts alone.
        Clock.Skip(TimeSpan.FromDays(1));
        // With a beaten boss, the first box, and the chest of a duel.
        Assert.Equal([(10100, 92000), (10200, 260), .. always[2..3], (10600, 90), (11000, 5), (20100, 60), always[4], (30401, 3), .. always[5..]], Forgotten());
        Clock.Skip(TimeSpan.FromDays(1));
        Assert.Equal(always, Forgotten());
    }

    [Fact]
    public void What_the_rounds_of_activities_have_earned_comes_by_letter_when_they_have_ended()
    {
        const int training = 1;
        Clock.Skip(TimeSpan.FromDays(1));
        SignIn();
        Clock.Skip(TimeSpan.FromDays(1));
        SignIn();
        var ofAnyDay = Forgotten();

        Client.SignIn.RefreshSignIn(null);
        Client.Activity.QueryActivity(null);
        Client.Carnival.GetCarnival(null);
        Serve();
        // These two rewards are claimed in time, so they must be missing from the letter later.
        Client.Activity[training]!.GetTaskInfo(101)!.GetReward(null);
        Client.Carnival.GetTaskInfo(1, 11, 1)!.GetReward(null);
        var forging = Client.Activity[training]!.GetTaskInfo(104)!;
        for (var i = 0; i < forging.Goal; i++)
            forging.TaskChecker.OnEvent(EventEnum.Equip_IntensifyEquip, [0, 0, 0, 0, 1]);
        Serve();
        // ToList() fixes the choice now. Evaluated after the clock has moved, CanGetReward could
        // give another answer.
        var tasks = Client.Activity[training]!.TaskList.Values.Concat(Client.Carnival.Activity!.SubActivities.SelectMany(activity => activity.TaskList.Values))
            .Where(task => task.CanGetReward).ToList();
        Assert.Contains(forging, tasks);
        var chests = Client.SignIn.ContinuedRewardList!.Values.Where(chest => chest.CanGetReward).ToList();
        Assert.NotEmpty(chests);
        var earned = tasks.SelectMany(task => task.Data.RewardList).Concat(chests.SelectMany(chest => chest.RewardItems));

        Clock.Skip(TimeSpan.FromDays(20)); // Another week and another month have begun.
        SignIn();
        // The letter names each item once, so a day's usual gifts and the earned rewards are added
        // up per item: 5 and 3 of the same item would be expected as 8. The usual gifts count
        // once, although 20 days have passed.
        Assert.Equal(
            ofAnyDay.Concat(earned.Select(reward => (Item: reward.Data.ID, reward.Amount)))
                .GroupBy(gift => gift.Item, (item, gifts) => (item, gifts.Sum(gift => gift.Amount))).Order(),
            Forgotten());
    }

    [Fact]
    public void What_the_first_hours_of_a_week_have_earned_comes_by_letter_too()
    {
        const int training = 1, forging = 104;
        // Sunday at 22:00; three hours later it is Monday, 01:00, and a new week has just begun.
        Clock.Skip(DateTime.Parse("2026-03-15 22:00") - Client.System.NowTime);
        SignIn();
        Clock.Skip(TimeSpan.FromHours(3));
        SignIn();
        Client.Activity.QueryActivity(null);
        Serve();
        var task = Client.Activity[training]!.GetTaskInfo(forging)!;
        for (var i = 0; i < task.Goal; i++)
            task.TaskChecker.OnEvent(EventEnum.Equip_IntensifyEquip, [0, 0, 0, 0, 1]);
        Serve();
        Assert.True(task.CanGetReward);
        Clock.Skip(TimeSpan.FromDays(10));
        SignIn();
        // Contains, not Equal, because the letter also brings other gifts.
        Assert.Contains((60462, 2), Forgotten());
    }

    [Fact]
    public void The_carnivals_main_reward_counts_forgotten_tasks_even_if_it_is_taken_before_they_come()
    {
        Wait("2026-03-15 22:00");
        Client.Carnival.GetTaskInfo(1, 11, 1)!.GetReward(null);
        Serve();
        Wait("2026-03-16 00:30");
        var essence = Client.Carnival.Activity!.ItemReward.Data;
        var held = essence.NowAmount;
        // One carnival task has been claimed so far, so the main reward pays 1 now.
        Client.Carnival.Activity.GetReward(null);
        Serve();
        Assert.Equal(held + 1, essence.NowAmount);
        Wait("2026-03-16 06:00");
        // The main reward pays one for each finished task, including those whose own reward was
        // forgotten. The one already paid is taken off: with a progress of 4, the letter would
        // bring 3.
        Assert.Contains((essence.ID, Client.Carnival.Activity.TaskProgress - 1), Forgotten());

        void Wait(string until)
        {
            Clock.Skip(DateTime.Parse(until) - Client.System.NowTime);
            SignIn();
            Client.Carnival.GetCarnival(null);
            Serve();
        }
    }
}
