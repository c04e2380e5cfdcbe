/*
 * Exercises friends, requests, gifts and gift logs through the signed-in client against the test
 * server. The constructor loads the friend list, a test sends its calls through Client.Friend, and
 * Serve() has to run before their results are read. Tests that change the player on the server or
 * sign in again call Reload() afterwards, so that the client works on the new state.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class FriendTests : SignedInTest
{
    const int Pills = 30401;

    public FriendTests() => Reload();

    void Reload()
    {
        Client.Friend.InitMyFriends(true, null);
        Serve();
    }

    [Fact]
    public void The_dot_goes_out_with_the_last_friend_from_whom_experience_waits()
    {
        Reload();
        Client.Friend["1_3"]!.GetExp(null);
        Serve();
        // 1_3 has been emptied, yet the mark stays on because 1_6 still holds experience. Deleting
        // 1_6 must clear it, so the starting data may leave experience with no further friend.
        Assert.True(Client.Friend.FriendMark);
        Client.Friend["1_6"]!.Delete(null);
        Serve();
        Assert.False(Client.Friend.FriendMark);
    }

    [Fact]
    public void Whoever_has_asked_is_no_longer_asking_once_the_player_asks_too()
    {
        // Walks a copy, so that the loop survives if RequestFriend takes entries out of
        // RequestList.
        foreach (var request in Client.Friend.RequestList.ToList())
            Client.Friend.RequestFriend(request.Player, Assert.True);
        Serve();
        Assert.False(Client.Friend.RequestMark);
        // Loads the list anew, to show that the server has dropped the requests too.
        Reload();
        Assert.False(Client.Friend.RequestMark);
    }

    [Fact]
    public void A_former_friend_can_be_asked_again()
    {
        var stranger = new PlayerInfo { PlayerID = "1_20" };
        Client.Friend.RequestFriend(stranger, Assert.True);
        Serve();
        Assert.True(stranger.IsMyFriend);
        Client.Friend.DeleteFriend(stranger, Assert.True);
        Serve();
        Assert.False(Client.Friend.IsInAskAddFriendList(stranger));
    }

    [Fact]
    public void Nobody_counts_as_asked_while_there_is_no_room_for_another_friend()
    {
        OnServer(player =>
        {
            player.State["Restore"]!["Exp"] = new System.Text.Json.Nodes.JsonObject { ["Value"] = 0, ["Start"] = player.Now };
            // Fills 1_1 to 1_20. Setting by key replaces friends who are already there instead of
            // adding them twice, and 1_30 below stays a stranger.
            for (var friend = 1; friend <= 20; friend++)
                player.Friends[$"1_{friend}"] = new System.Text.Json.Nodes.JsonObject();
        });
        SignIn();
        Reload();
        var row = UI.LoadInstance(UI.Tip.Place, "UI/Item/FriendFindListItem").Get<FriendFindListItem>()!;
        row.OnSetItemData(0, new PlayerInfo { PlayerID = "1_30" });
        row.RequestButton();
        Serve();
        Assert.Equal("申请", row.txtRequsetTag.Value);
    }

    [Fact]
    public void Experience_goes_to_a_friend_once_a_day_also_across_sign_ins()
    {
        Client.Friend["1_9"]!.SendExp(null);
        Serve();
        SignIn();
        Reload();
        var friend = Client.Friend["1_9"]!;
        Assert.False(friend.CanSendExp);
        friend.SendExp(Assert.False);
        Serve();
    }

    [Fact]
    public void Experience_can_be_collected_from_every_friend_on_one_day()
    {
        OnServer(player =>
        {
            // 25 friends, 1_2 to 1_26, hold 5 each, so 125 must be collectable in one day.
            for (var friend = 2; friend < 27; friend++)
                player.Notes["Friends"]![$"1_{friend}"] = new System.Text.Json.Nodes.JsonObject { ["ReceivedExp"] = 5 };
        });
        Reload();
        foreach (var friend in Client.Friend.GetFriendList())
            friend.GetExp(Assert.True);
        Serve();
        Assert.False(Client.Friend.GetFriendList().Exists(friend => friend.ReceivedExp > 0));
    }

    /// <summary>
    /// The limit is inclusive: this gift brings 5 pills for 500 gold, 100 each, so 499 is one
    /// short.
    /// </summary>
    [Theory]
    [InlineData(499, FriendGiftGetStatus.NoGold)]
    [InlineData(500, FriendGiftGetStatus.CanGet)]
    public void A_gift_costs_its_price_for_each_item(int gold, FriendGiftGetStatus status)
    {
        Client.Me.Gold.SetValue(gold, Client.System.NowTimeStamp);
        Assert.Equal(status, Client.Friend["1_3"]!.GetGiftList()[0].GetStatus());
    }

    [Fact]
    public void A_gift_is_paid_for_and_collected_once()
    {
        var gift = Client.Friend["1_3"]!.GetGiftList()[0];
        var pills = Client.Item[Pills]!.NowAmount;
        var gold = Client.Me.Gold.NowValue;
        // Both calls are made before Serve(), so the second must be turned down even while the
        // first is still unanswered.
        gift.Get(Assert.True);
        gift.Get(Assert.False);
        Serve();
        Assert.Equal((pills + 5, gold - 500), (Client.Item[Pills]!.NowAmount, Client.Me.Gold.NowValue));
        Assert.Equal(FriendGiftGetStatus.AlreadyGot, gift.GetStatus());
    }

    /// <summary>
    /// The argument "F" ends up behind "color=#". Without Self the sentence takes its other form,
    /// and missing values leave neither text nor colour tags, only the spaces around them.
    /// </summary>
    [Theory]
    [InlineData("{'Self':true,'Player':'A','Count':'3','Type':30401}", "我向 <color=#F>A</color> 赠送了 <color=#F>3</color> 个 <color=#F>培元丹</color>")]
    [InlineData("{}", " 向我赠送了  个 ")]
    public void A_log_leaves_out_what_it_does_not_know(string json, string sentence) =>
        Assert.Equal(sentence, new FriendLog(JObject.Parse(json)).GetDescription("F"));
}
