/*
 * Reads single letters, takes gifts singly and together, and then brings two more letters into the
 * box. Walk empties the list first, Arrival has another player cause a letter while the list is
 * open, and FullBag has the server send more than the bag can hold. FullBag depends on the room
 * that is left, so it works out its amount at that moment.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>Reads mail and takes its gifts, one by one and all at once, also when the bag is too small.</summary>
sealed class Mailbox : IFeature
{
    const int Trumpet = 34500;

    public void Walk(Guide guide)
    {
        guide.Tap("mail");
        guide.Expect<MailBoard>();
        guide.Tap(guide.Cell<MailListItem>("小钟的手记"));
        guide.Picture("Letter");
        guide.Tap("关闭");
        guide.Picture("List");

        // Taken before the letter is opened, so that its gift can be checked to the gem: exactly
        // 300 more.
        var gems = Client.Me.Gem.Amount;
        guide.Tap(guide.Cell<MailListItem>("渡口来信"));
        guide.Picture("Gifts");
        guide.Tap("领取");
        guide.CloseRewards();
        guide.Tap("关闭");
        guide.ExpectEqual(gems + 300, Client.Me.Gem.Amount);

        guide.Tap("一键领取");
        guide.CloseRewards();
        guide.ExpectText("未读"); // Only what had gifts has been taken.
        // The second press finds no gifts and marks the remaining letters as read, so no rewards
        // are closed after it and the count of new mail falls to zero.
        guide.Tap("一键领取");
        guide.ExpectEqual(0, Client.Mailbox.NewMailCount);
        guide.Expect(!Client.Mailbox.NotifyMark.IsNotify);
        Arrival(guide);
        FullBag(guide);
    }

    /// <summary>A letter that comes while the list is open joins it.</summary>
    static void Arrival(Guide guide)
    {
        Client.Invite.GetState(null);
        // MyInviteCode is read in the next step, so the answer to GetState has to be there first.
        guide.AwaitAnswers();
        guide.Another("阿福").Ask("Invite.UseInviteCode", Client.Invite.MyInviteCode);
        guide.Tap(guide.Cell<MailListItem>("你的朋友到了"));
        guide.Back();
        guide.Tap("一键领取");
        guide.CloseRewards();
    }

    static void FullBag(Guide guide)
    {
        // Two stacks more than the free places hold: with 3 places and stacks of 99 that is 5 * 99
        // = 495. Even if a started stack takes some of them, they do not fit.
        var tooMany = (Client.Bag.GetBagInfoByType(ItemClass.Consumable)!.RemainRoom + 2) * Client.Item[Trumpet]!.MaxAmount;
        guide.OnServer(player => Letters.Send(player, "一船喇叭", "万里金", "进货进多了，你替我收着。", new Pair(Trumpet, tooMany)));
        guide.Tap("更多");
        guide.Tap("信匣");
        guide.Tap("一键领取");
        guide.ExpectMessage("格空间");
        guide.Picture("FullBag");
        guide.Tap("前往扩充");
        guide.Tap("扩充");
        guide.ExpectMessage("背包扩展成功,点击领取");
        // The letter must have kept its gifts when they did not fit, so they can be taken after
        // the bag has grown.
        guide.Tap("一键领取");
        guide.CloseRewards();
        guide.Expect(Client.Item[Trumpet]!.NowAmount >= tooMany);
    }
}
