/*
 * Tests what a player buys or wins in activities: the turntable, gift packages, the activity shop,
 * the lucky cat, and the texts and bars that go with them. A test starts a client action and then
 * settles its requests, either with Serve, where the test server works out the reply, or with
 * Answer, which feeds in a reply written by hand. Purchases for money take several requests in a
 * row, so several Answer lines must stand in that order. Clock.Skip moves time between steps, and
 * OnWorld changes what the server has stored.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class PaidActivityTests : SignedInTest
{
    /// <summary>
    /// The InlineData costs further down spell out 10200, the number of Gem, so the two must change
    /// together.
    /// </summary>
    const int Money = 10000;
    const int Gem = 10200;
    const int Pill = 30401;

    /// <summary>Pays every order at once without telling the server.</summary>
    sealed class InstantPay : Component, IPayPlugin
    {
        public bool IsPaying => false;

        /// <summary>
        /// Calls back before Pay returns, so a test goes straight from the answer about the order
        /// to the answer about the goods.
        /// </summary>
        public void Pay(PayOrderReq req, Action<bool> onDone) => onDone(true);
        public string? GetPaidOrder() => null;
        public void ConsumeOrder(JObject result) { }
        public void ResetState() { }
    }

    /// <summary>
    /// The tests that buy for money call this first, so that paying succeeds at once and the bag
    /// holds 100 cash tickets.
    /// </summary>
    static void AllowPayments()
    {
        Client.IAP.SetPayPlugin<InstantPay>();
        Client.Item.FindItemByType(ItemType.CashTicket)!.SetAmount(100, null);
    }

    /// <summary>
    /// Lets the JSON in these tests use single quotes. No value in it may therefore contain an
    /// apostrophe.
    /// </summary>
    static JObject Json(string text) => JObject.Parse(text.Replace('\'', '"'));

    /// <summary>
    /// Builds a wheel of three slots. The cost text is put inside an array and holds one price per
    /// spin: an empty text offers no spin, and "[10200,1],[10200,1]" offers two. The last
    /// constructor argument is the number of spins already made, so one price with one spin made is
    /// sold out.
    /// </summary>
    static TurntableActivityInfo Wheel(string cost, string vipLimit, int spins, long end = 0, long showEnd = 0) => new(Json(
        $"{{'ID':1,'Version':1,'ShowTimeBegin':0,'ShowTimeEnd':{showEnd},'StartTime':0,'EndTime':{end},"
        + $"'Items':[[{Gem},5],[{Pill},2],[{Pill},2]],'VipLimit':'{vipLimit}','Cost':[{cost}]}}"), spins);

    /// <summary>
    /// Several reasons apply to a row at once, and the expected state shows which one wins. The
    /// wheel's end of 5 is long past, yet row two says SoldOut and row three NoCurrency; only row
    /// four, whose price can be paid, gets as far as OutDate. With a showEnd of 0 the past end does
    /// not count. In the last two rows one spin is made, and raising the second VipLimit entry from
    /// 1 to 2 unlocks the next.
    /// </summary>
    [Theory]
    [InlineData("", "5", 0, 0, TurntableBuyState.None)]
    [InlineData("[10200,99999999]", "5", 1, 0, TurntableBuyState.SoldOut)]
    [InlineData("[10200,99999999]", "5", 0, 9, TurntableBuyState.NoCurrency)]
    [InlineData("[10200,1]", "5", 0, 9, TurntableBuyState.OutDate)]
    [InlineData("[10200,1],[10200,1]", "0,1", 1, 0, TurntableBuyState.NeedVipLevel)]
    [InlineData("[10200,1],[10200,1]", "0,2", 1, 0, TurntableBuyState.CanBuy)]
    public void The_first_reason_against_a_spin_is_told(string cost, string vipLimit, int spins, long showEnd, TurntableBuyState state) =>
        Assert.Equal(state, Wheel(cost, vipLimit, spins, end: 5, showEnd).GetBuyState());

    [Fact]
    public void A_spin_for_money_reaches_the_bag_and_the_screen()
    {
        AllowPayments();
        var wheel = Wheel($"[{Money},6]", "1", 0);
        (bool, int)? told = null;
        wheel.Buy((success, slot) => told = (success, slot));
        Answer("[0,[701,'order',6,{}]]");
        // The reply holds the prize, the new amounts in the bag and the winning slot. The 777 is a
        // total and differs from the 2 won, so the check below fails if the client adds up by
        // itself.
        Answer($"[0,[[{Pill},2],[[{Pill},777]],1]]");
        Assert.Equal((true, 1), told);
        Assert.Equal(777, Client.Item[Pill]!.NowAmount);
        Assert.True(wheel.IsSoldOut);
    }

    [Fact]
    public void The_turntable_is_cached_until_the_server_withdraws_it()
    {
        Client.Turntable.GetTurntable(null);
        Serve();
        Client.Turntable.TurnStart(null);
        Serve();
        SignIn();
        var cached = Client.Turntable.ActivityInfo!;
        // Asking again after a login must update the object that is already known and not replace
        // it, as its count of one spin is kept.
        Client.Turntable.GetTurntable(null);
        Serve();
        Assert.Same(cached, Client.Turntable.ActivityInfo);
        Assert.Equal(1, cached.HasBuyTimes);

        Client.Turntable.UpdateActivityList(null, 0);
        // The items on the wheel name the activity as a way to get them, and that link must go
        // with it.
        Assert.DoesNotContain(cached, cached.CanGetItems[0].Data.GetWayInfo.DroppedActivityTasks);
        SignIn();
        Assert.Null(Client.Turntable.ActivityInfo);
    }

    [Fact]
    public void A_restored_connection_does_not_hide_what_a_spin_wins()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        TurnTableBoard.Show();
        Serve();
        TurnTableBoard.instance!.Buy();
        Serve();
        // The spin starts to show only after a frame. Refresh then does what a restored connection
        // does, and the running spin must survive it.
        Frames();
        Assert.True(TurnTableBoard.instance.isLotterying);
        UI.Dialog.Refresh();
        Assert.True(TurnTableBoard.instance.isLotterying);
    }

    [Fact]
    public void The_light_slows_down_over_the_last_two_rounds()
    {
        var pauses = TurnTableBoard.Pauses(slots: 8, won: 3).ToList();
        // The light makes five whole rounds of 8 and 4 more steps, 44 in all. The last has the
        // index 43, and 43 mod 8 is 3, the slot won.
        Assert.Equal(44, pauses.Count);
        // Step 24 lies more than two rounds, 16 steps, before the end and still has the short
        // pause; 32 and 43 lie within them.
        Assert.Equal([.08, .266, .816], ((int[])[24, 32, 43]).Select(step => Math.Round(pauses[step], 3)));
    }

    /// <summary>
    /// Four thresholds give each a quarter of the bar. For 250, two are passed, which makes .5, and
    /// 50 of the 200 up to the next add a quarter of .25, so .5625. Below the first threshold the
    /// bar stays empty, and beyond the last it stays full.
    /// </summary>
    [Theory]
    [InlineData(50, 0)]
    [InlineData(150, .375f)]
    [InlineData(250, .5625f)]
    [InlineData(600, .875f)]
    [InlineData(1000, 1)]
    public void Each_devotion_threshold_has_an_equal_part_of_the_bar(int total, float fill) =>
        Assert.Equal(fill, DevotionValueBoard.Progress([100, 200, 400, 800], total));

    [Fact]
    public void Paid_goods_are_a_success_even_when_the_count_fails()
    {
        AllowPayments();
        Client.ActivityShop.QueryShop(null);
        Serve();
        // The slot is built by hand, so its price of 6 in money is known whatever the shop offers.
        var slot = new ActivityShopItemInfo(Client.ActivityShop[1]!, 0, JArray.Parse($"[{Pill},2,0,0,1,{Money},6,0]"));
        (bool, int?)? told = null;
        slot.Buy((success, goods) => told = (success, goods?.Count));
        Answer("[0,[701,'order',6]]");
        Answer($"[0,[[[{Pill},2]],[[{Pill},777]]]]");
        // The third request, which counts the purchase, fails. The goods have arrived by then, so
        // the buyer still hears of success, and only HasBuyTimes stays at 0.
        Answer("[2001]");
        Assert.Equal((true, 1), told);
        Assert.Equal(0, slot.HasBuyTimes);
    }

    [Fact]
    public void A_package_that_is_bought_closes_also_when_it_raises_the_vip_level()
    {
        AllowPayments();
        Client.Login.InitLogin();
        UI.EventMgr.RegisterListener();
        MainUI.Show();
        Client.Activity.QueryActivity(null);
        Serve();
        GiftPackageInfoDialog.Show(Client.Activity[4]!.GetTaskInfo(401), null);
        UI.Dialog.GetBaseUI<GiftPackageInfoDialog>(UIType.Dialog_GiftPackageInfo)!.Buy();
        Answer($"[0,[{Client.IAP.GetOrderByTypeAndPrice(OrderType.GiftPackage, 6)!.Data.ID},'order',6,{{}}]]");
        var vip = Client.Item.FindItemByType(ItemType.RewardVIPExp)!.ID;
        // The goods are VIP experience, with an amount and a level above the present ones, so that
        // the level-up dialog opens too.
        Answer($"[0,[{{'4':{{'401':[1,false]}}}},[[{vip},{Client.Me.VIPLevel.Exp + 9999},{Client.Me.VIPLevel.Level + 1}]]]]");
        Frames(2);

        // Closes the dialogs from the top down and notes each. The package's own dialog must be
        // missing from the list, and the level-up must lie above the goods.
        List<UIType> open = [];
        for (; UI.Dialog.CurrentDialog != UIType.None; UI.Dialog.CloseUI())
            open.Add(UI.Dialog.CurrentDialog);
        Assert.Equal([UIType.Dialog_VipUp, UIType.Dialog_GetItem], open);
        IgnoreErrors(); // There is no gate to fetch pictures from.
    }

    [Fact]
    public void A_package_that_was_ordered_last_week_is_shown_but_does_not_count_in_this_one()
    {
        var order = "";
        Client.Activity.QueryActivity(null);
        Client.DataPack.Request("Activity", "RequestGiftPackageOrder", [4, 401], reply => order = reply[1].AsString());
        Serve();
        Clock.Skip(TimeSpan.FromDays(7));
        // Marks the order as paid a week after it was made, when the package belongs to a new
        // week.
        OnWorld(world => world.Storage.Find($"order/{order}")!["Paid"] = true);
        Client.Activity.QueryActivity(null);
        List<RewardItemInfo>? shown = null;
        Client.Activity.GetGiftPackageReward((_, rewards) => shown = rewards);
        Serve();
        var package = Client.Activity[4]!.GetTaskInfo(401)!;
        // The rewards are still handed over in full, but this week's progress stays at 0.
        Assert.Equal((package.Data.RewardList.Count, 0), (shown!.Count, package.Progress));
    }

    [Fact]
    public void What_was_ordered_before_a_renewal_leaves_the_new_stock_as_it_is()
    {
        Ask("GetShopItem", [1]);
        var order = Ask("RequestOrder", [1, 3])[1].AsString();
        Clock.Skip(TimeSpan.FromDays(1));
        Ask("GetShopItem", [1]);
        OnWorld(world => world.Storage.Find($"order/{order}")!["Paid"] = true);
        // The old order pays out one reward, and the purchase count of the renewed goods must
        // still be 0 afterwards.
        Assert.Single(Ask("GetReward", [])[0].AsArray());
        Assert.Equal(0, Ask("SetBuyTimes", [1, 3])[0].AsInt());
    }

    [Fact]
    public void Goods_that_were_paid_but_not_collected_come_by_letter_once()
    {
        var player = Another("grown");
        player.Ask("ActivityShop.GetShopItem", 1);
        // Here the answer keeps its result code in front, so the order is at [1][1], whereas the
        // replies to the client start behind the code.
        player.Post("/order", ("paid", (string)player.Ask("ActivityShop.RequestOrder", 1, 3)[1]![1]!));
        player.Ask("ActivityShop.QueryShop", new System.Text.Json.Nodes.JsonArray());
        // The query has already sent the goods by letter, so nothing may be left to collect, or
        // they would come twice.
        Assert.Equal("[]", player.Ask("ActivityShop.GetReward")[1]![0]!.ToJsonString());
        Assert.Single(player.Pushes, "Mail.OnNewMail");
    }

    [Fact]
    public void Goods_that_are_renewed_for_gems_just_when_new_ones_are_due_can_be_bought()
    {
        Ask("GetShopItem", [1]);
        // After a day the goods are due for renewal anyway, and the paid refresh comes before
        // anybody has asked for the new ones.
        Clock.Skip(TimeSpan.FromDays(1));
        Ask("RefreshShopItem", [1]);
        Assert.NotEmpty(Ask("Buy", [1, 0]));
    }

    /// <summary>
    /// Sends a shop request past the client's own module and returns the reply. The array stays
    /// empty if the reply callback is not called, which is what Assert.NotEmpty relies on.
    /// </summary>
    JArray Ask(string action, JArray arguments)
    {
        JArray answer = [];
        Client.DataPack.Request("ActivityShop", action, arguments, reply => answer = reply);
        Serve();
        return answer;
    }

    [Fact]
    public void A_client_cannot_win_more_draws_from_the_cat_by_resetting_its_counter()
    {
        Client.Activity.QueryActivity(null);
        Serve();
        var cat = Client.Mall.MallLuckyCat!;
        for (var draw = 0; draw < cat.VipTotalTimes; draw++)
        {
            cat.GetLuckyGem(null);
            Serve();
        }
        Assert.Equal(MallBuyState.NeedVipLevel, cat.GetBuyState());

        bool? drawn = null;
        // Both requests go out directly, because the client's own state already says NeedVipLevel.
        // The server has to refuse the draw although the counter was set to 0 just before.
        Client.DataPack.Request("Activity", "SetTaskStat", [cat.ID, "LuckyIndex", 0]);
        Client.DataPack.Request("Mall", "GetLuckyGem", [cat.ID], onDone: success => drawn = success);
        Serve();
        // A null, which would mean that no answer came, fails here as well.
        Assert.False(drawn);
    }

    [Fact]
    public void The_cats_digits_rest_when_the_player_was_away_while_it_drew()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        Client.Activity.QueryActivity(null);
        Serve();
        LuckyCatBoard.Show();
        var board = LuckyCatBoard.instance!;
        board.BtnLuckyCat();
        Seconds(1);
        // The reply has to arrive while the board is hidden, so Serve must stay between these two
        // switches.
        board.Object.Active = false;
        Serve();
        board.Object.Active = true;
        Seconds(6);
        Assert.All(board.cats, digit => Assert.Equal("8", digit.txtNum.Value));
        IgnoreErrors(); // There is no gate to fetch pictures from.
    }

    /// <summary>
    /// 90061 seconds are one day, one hour, one minute and one second. At exactly 0 the zeros still
    /// show; only a negative rest reads as ended.
    /// </summary>
    [Theory]
    [InlineData(90061, "01天 01 : 01 : 01")]
    [InlineData(0, "00天 00 : 00 : 00")]
    [InlineData(-1, "已结束")]
    public void The_count_down_stops_at_the_end(int left, string text) =>
        Assert.Equal(text, ActivityTexts.TimeLeft(new() { EndTime = Client.System.NowTimeStamp + left }));
}
