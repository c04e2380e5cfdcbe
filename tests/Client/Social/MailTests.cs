using GameClient;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack.Socket;

namespace Tests;

public sealed class MailTests : SignedInTest
{
    static ModMailbox Mailbox => Client.Mailbox;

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
        Open("万灯会请柬");
        Assert.Equal(0, Mailbox.NewMailCount);

        Mailbox.CheckNewMail(null);
        Serve();
        var unread = Mailbox.NewMailCount;
        Open("小钟的手记");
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
        var isAnnounced = true;
        Mailbox.GetAllAttachment((_, _, _, _) => isAnnounced = Mailbox.NotifyMark); // New letters follow the answer.
        Serve();
        Assert.False(isAnnounced);
    }

    [Fact]
    public void Attachments_are_paid_once_whichever_way_they_are_taken()
    {
        var gems = Client.Me.Gem.Amount;
        var mail = Open("渡口来信");
        Assert.False(mail.IsRead);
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

    [Fact]
    public void What_a_day_has_earned_comes_by_letter_when_nobody_claims_it()
    {
        (int, int)[] chests = [(10100, 60000), (10200, 30), (11000, 5), (30800, 1), (30801, 1), (30802, 1)]; // All have driven the world boss to its last floor.
        Clock.Skip(TimeSpan.FromDays(1));
        Assert.Equal([(10100, 65000), (10200, 40), (11000, 5), (20100, 60), (30401, 3), .. chests[3..]], Gifts()); // With a beaten boss, and the first box.
        Clock.Skip(TimeSpan.FromDays(1));
        Assert.Equal(chests, Gifts());

        IEnumerable<(int, int)> Gifts() => Open("昨天忘了领的奖励").Attachment.Select(gift => (gift.Data.ID, gift.Amount)).Order();
    }

    [Fact]
    public void Chests_that_duels_have_won_come_by_letter_when_nobody_opens_them()
    {
        Clock.Skip(TimeSpan.FromDays(1));
        Assert.Equal([(10100, 9000), (10600, 90)], Open("昨天没开的宝箱").Attachment.Select(gift => (gift.Data.ID, gift.Amount)).Order());
        Clock.Skip(TimeSpan.FromDays(1));
        Mailbox.FetchMailList(null);
        Serve();
        Assert.Single(Mailbox.GetMailList(), mail => mail.Title == "昨天没开的宝箱");
    }
}
