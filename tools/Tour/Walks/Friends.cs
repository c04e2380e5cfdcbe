/*
 * Plays the friends page from both sides: the guide taps as the signed-in player, while a second
 * account sends requests and gifts straight to the server. Walk opens the page once and the
 * sections continue on it, each relying on the friends, requests and blocks that the earlier ones
 * left behind. Refused and cut-off requests are mixed in to see that the page recovers. On the
 * television layout the walk ends with a check of the key focus.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

/// <summary>Sends and collects experience and gifts, finds and answers players, and blocks one.</summary>
sealed class Friends : IFeature
{
    /// <summary>
    /// The item that travels in both directions, found by this ID in the gift list and sent by it
    /// from the other account.
    /// </summary>
    const int Pills = 30401;

    public void Walk(Guide guide)
    {
        // Created before the page opens and used as the sender in Requests and Gifts.
        var other = guide.Another("阿福", grown: true);
        guide.Tap("更多");
        guide.Tap("好友");
        guide.Expect<FriendBoard>();
        guide.Picture("List");
        Experience(guide);
        Requests(guide, other);
        Gifts(guide, other);
        Search(guide);
        Block(guide);
        var newcomer = guide.Another("阿贵");
        AcceptBlocked(guide, newcomer);
        if (App.Television)
            ComeBackByKeys(guide, newcomer);
    }

    static FriendListItem Row(Guide guide, string name) => guide.Cell<FriendListItem>(name);

    static void Experience(Guide guide)
    {
        guide.Tap("领取", within: Row(guide, "半块烧饼"));
        guide.ExpectMessage("成功领取");

        // A new connection loads the friends again, and the open page goes on with them.
        guide.CutOffNext("Friend.SendExp");
        guide.Tap("送活力", within: Row(guide, "半块烧饼"));
        // Has to wait for the repeated request to be answered before the success message can be
        // expected.
        guide.AwaitAnswers();
        guide.ExpectMessage("活力赠送成功");

        // Two friends have two each by now; a refused request does not count.
        guide.RefuseNext("Friend.GetExp");
        guide.Tap("一键领取");
        guide.ExpectMessage("成功领取 2 个活力");
        guide.Tap("一键赠送");
        guide.ExpectMessage("活力赠送成功");
        guide.Tap("一键赠送");
        // Everyone has been given to by now, so a second round must find nobody left.
        guide.ExpectMessage("没有可赠送活力");
        // Collects what the refused request left over; only then can the mark go out.
        guide.Tap("一键领取");
        guide.Expect(() => !Client.Friend.FriendMark.IsNotify);
    }

    static void Requests(Guide guide, OtherPlayer other)
    {
        guide.Tap("好友申请");
        // The request arrives while the request page is open, so its row has to appear without the
        // page being opened again.
        other.Ask("Friend.Request", Client.Me.PlayerID);
        guide.ExpectMessage("“阿福”向你发送了好友请求");
        guide.Visit<ChatPlayerInfoDialog>("阿福", within: guide.Cell<FriendRequestListItem>("阿福"));
        guide.Tap("同意", within: guide.Cell<FriendRequestListItem>("阿福"));
        guide.Tap("拒绝", within: guide.Cell<FriendRequestListItem>("渡口阿四"));
        guide.Picture("Requests");
        // One request was accepted and one declined by hand, so this clears what remains and
        // leaves the list and its mark empty.
        guide.Tap("全部同意");
        guide.ExpectText("当前无好友申请");
        guide.Expect(!Client.Friend.NotifyMark.IsNotify);
    }

    static void Gifts(Guide guide, OtherPlayer other)
    {
        guide.Tap("我的好友");
        guide.Tap("送礼", within: Row(guide, "阿福"));
        guide.Tap(guide.Cell<SendGiftItem>(cell => cell.itemIcon.data?.ID == Pills));
        guide.Tap("＋");
        guide.Picture("SendGift");
        guide.Tap("赠送");
        guide.ExpectMessage("赠送物品");
        // The other side takes the gift, which must be reported to the sender while the gift
        // dialog is still open.
        other.Ask("Friend.GetItem", Client.Me.PlayerID, 1);
        guide.ExpectMessage("领取了你赠送的礼物");
        guide.Back();

        // Two gifts are needed: the first button takes one and the second discards the other,
        // after which the list must say that it is empty.
        other.Ask("Friend.GiveItem", Client.Me.PlayerID, Pills, 1);
        other.Ask("Friend.GiveItem", Client.Me.PlayerID, Pills, 2);
        guide.Tap("收礼", within: Row(guide, "阿福"));
        guide.Picture("GetGift");
        guide.Tap("领取");
        guide.Expect<GetItemDialog>();
        guide.Seconds(2);
        guide.Back();
        guide.Tap("丢弃");
        guide.Tap("确定");
        guide.ExpectText("礼物都收好了");
        guide.Back();

        guide.Tap("日志");
        guide.Picture("Log");
        guide.Back();
    }

    static void Search(Guide guide)
    {
        guide.Tap("添加好友");
        guide.Tap("换一批");
        guide.Picture("Find");
        guide.Type("search", "九霄");
        guide.Tap("搜索");
        guide.Tap("申请", within: guide.Cell<FriendFindListItem>("九霄闲人"));
        // The check takes a condition to wait on, as the new friend shows up in the client's list
        // only after the answer.
        guide.Expect(() => Client.Friend.GetFriendList().Exists(friend => friend.Nickname == "九霄闲人"));
    }

    static void Block(Guide guide)
    {
        guide.Tap("我的好友");
        guide.Tap("九霄闲人");
        guide.Tap("删除好友");
        guide.Tap("确定");
        guide.ExpectMessage("已解除好友关系");
        guide.Tap("阿福");
        // With the block refused, the card must still offer to add the friend; the second attempt
        // goes through and the card offers to lift the block instead.
        guide.RefuseNext("Friend.AddBlackList");
        guide.Tap("加入黑名单");
        guide.Tap("确定");
        guide.ExpectText("添加好友");
        guide.Tap("加入黑名单");
        guide.Tap("确定");
        guide.ExpectText("删除黑名单");
        guide.Back();

        guide.Tap("黑名单");
        guide.Picture("BlackList");
        guide.Tap("阿福");
        guide.Tap("删除黑名单");
        guide.Tap("添加好友");
        guide.Tap("确定");
        guide.ExpectClosed<ChatPlayerInfoDialog>();
        guide.ExpectText("上限：1/");
    }

    /// <summary>Who accepts the request of a blocked player no longer blocks them.</summary>
    static void AcceptBlocked(Guide guide, OtherPlayer other)
    {
        guide.Tap("好友申请");
        // The request comes first and the block second, so a blocked player is left with an open
        // request that can be accepted.
        other.Ask("Friend.Request", Client.Me.PlayerID);
        guide.Tap("阿贵", within: guide.Cell<FriendRequestListItem>("阿贵"));
        guide.Tap("加入黑名单");
        guide.Tap("确定");
        guide.ExpectText("删除黑名单");
        guide.Back();
        guide.Tap("同意", within: guide.Cell<FriendRequestListItem>("阿贵"));
        guide.ExpectText("已同意");
        // Both facts are checked on the same entry: being in the friend list is not enough if the
        // block is still set.
        guide.Expect(() => Client.Friend.GetFriendList().Exists(friend => friend is { Nickname: "阿贵", IsInBlackList: false }));
    }

    /// <summary>The remote control comes back to the purse, and where a row has gone meanwhile, to what is harmless beside it.</summary>
    static void ComeBackByKeys(Guide guide, OtherPlayer friend)
    {
        PressByKey(guide.Cell<FriendRequestListItem>("阿贵").icon); // The request has been answered, so its row goes when its card closes.
        guide.Back();
        guide.ExpectText("当前无好友申请");
        guide.ExpectFocus("添加好友");

        guide.Tap("我的好友");
        var rows = Client.Friend.GetFriendList().Count;
        // Picks the last row on purpose, so that removing a friend later leaves no row at its old
        // index.
        PressByKey(guide.Cell<FriendListItem>(rows - 1).icon);
        guide.Back();
        var purse = guide.Cell<TopGoldButton>(_ => true);
        PressByKey(purse);
        guide.Expect<MoneyTreeDialog>();
        guide.Back();
        guide.ExpectFocus(purse);

        guide.Tap("背包");
        // The friend leaves while the bag covers the page. With 3 rows the last index was 2, so
        // afterwards the focus must be on index 1, which is rows - 2.
        friend.Ask("Friend.Delete", Client.Me.PlayerID);
        guide.Back();
        guide.ExpectFocus(guide.Cell<FriendListItem>(rows - 2).icon);

        // Sets the focus itself and then presses Return, so the control is opened as by remote
        // control and the focus has a place to return to.
        void PressByKey(Component control)
        {
            FocusManager.Ins.Focus(control.Object.Get<FocusItem>());
            guide.Press(Key.Return);
        }
    }
}
