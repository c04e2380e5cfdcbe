/*
 * Checks the shop, the shelf of packages, the broadcasts and the counting of gathered gold. Most
 * tests let the client send its requests and have them answered by Serve, or by Answer where exact
 * data matters. Two tests leave the client out and let another player ask the server directly, to
 * see that it enforces its rules by itself. Goods depend on the time, so the order of skipping
 * Clock, fetching and serving decides what each test shows.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class ShopTests : SignedInTest
{
    /// <summary>
    /// IDs of packages the server must know: Gift is bought directly, Journey takes an order, and
    /// the cache file of Supplies gets damaged.
    /// </summary>
    const int Gift = 10231;
    const int Journey = 10232;
    const int Supplies = 10233;

    static ShopInfo Shop => Client.Shop.GetShop(ShopType.Normal)!;
    static MallPackageActivity Shelf => Client.Mall.MallPackage!;

    static void SetTime(DateTime time)
    {
        // The client asks for the time and takes the one in the reply, so its time changes without
        // moving Clock.
        Client.System.SyncTime(null);
        Answer($"[0,[{time.ToTimeStamp()}]]");
    }

    /// <summary>The shop renews at 9, 12, 18 and 21. The year lies beyond 32 bits of seconds.</summary>
    [Theory]
    [InlineData(10, 9, 12)]
    [InlineData(8, -3, 9)]
    [InlineData(22, 21, 33)]
    public void New_goods_are_due_after_the_latest_renewal_hour(int hour, int latest, int next)
    {
        var today = new DateTime(2040, 5, 5);
        SetTime(today.AddHours(hour));
        // Hours count from today's midnight: at 8 the latest renewal was yesterday at 21, that is
        // -3, and at 22 the next one is tomorrow at 9, that is 33.
        Assert.Equal(next, Shop.GetNextAutoRefreshTime());
        // Goods made one second before the latest renewal are out of date and light the mark;
        // goods made at that very second are not.
        foreach (var late in (int[])[-1, 0])
        {
            Shop.GetShopItem((_, _) => { });
            Answer($"[0,[[[1001,false],[999,false],[1002,true,8]],0,{today.AddHours(latest).ToTimeStamp() + late}]]");
            Assert.Equal(late < 0, Shop.NotifyMark.IsNotify);
        }
        // 999 is dropped, but 1002 keeps index 2. The index is the server's slot number, so
        // closing the gap would make the client buy the wrong goods.
        Assert.Equal([0, 2], Shop.OnSaleItems!.Select(slot => slot.Index));
    }

    /// <summary>A renewal closes the dialogs of the old goods; a second one would close what has opened since.</summary>
    [Fact]
    public void Two_fetches_at_once_tell_of_one_renewal()
    {
        List<bool> renewals = [];
        for (var i = 0; i < 2; i++)
            Shop.GetShopItem((_, isNew) => renewals.Add(isNew));
        // Served only after the loop, so both requests are under way together.
        Serve();
        Assert.Equal([true, false], renewals);
    }

    [Fact]
    public void Nobody_pays_for_new_goods_that_have_come_by_themselves_meanwhile()
    {
        Fetch();
        new SceneObject("refresh").Add<StoreRefreshButton>().OnPointerClick(null!);
        // The longest gap between renewals is from 21 to 9, so twelve hours pass at least one
        // whatever the time is now.
        Clock.Skip(TimeSpan.FromHours(12));
        Fetch();
        // Agrees to the question asked before the goods changed; no request may follow.
        NoticeTip.TipDatas[0].OkAction!();
        Assert.Empty(Serve());
    }

    void Fetch()
    {
        Shop.GetShopItem((_, _) => { });
        Serve();
    }

    /// <summary>By the time of the old goods, the next ones would come days too late, and the server sells only the new ones.</summary>
    [Fact]
    public void New_goods_come_although_a_clock_that_was_ahead_has_made_the_old_ones()
    {
        Client.ActivityShop.QueryShop(null);
        // The list of activity shops is filled by this reply, so it has to come before
        // GetShopList.
        Serve();
        var activityShop = Client.ActivityShop.GetShopList()[0];
        Clock.Skip(TimeSpan.FromDays(1));
        FetchBoth();
        // The goods just fetched now bear a time that lies a day ahead.
        Clock.Skip(TimeSpan.FromDays(-1));
        Serve();
        Clock.Skip(TimeSpan.FromHours(4));
        FetchBoth();
        List<bool> bought = [];
        Shop.OnSaleItems!.Find(ware => ware.CanBuy)!.Buy(bought.Add);
        activityShop.OnSaleItems!.Find(ware => ware.CanBuy)!.Buy((success, _) => bought.Add(success));
        Serve();
        // The server sells what it offers now, so two successes show that both shops have replaced
        // the goods from the future.
        Assert.Equal([true, true], bought);

        void FetchBoth()
        {
            Fetch();
            activityShop.GetShopItem(null);
            Serve();
        }
    }

    [Fact]
    public void Client_and_server_agree_on_the_rising_price_of_renewals()
    {
        List<int> paid = [];
        for (var i = 0; i < 5; i++)
        {
            // Worked out before the renewal, because RefreshCost is the next price afterwards. The
            // balance then shows whether the server charged the same.
            var expected = Client.Me.Gem.Amount - Shop.RefreshCost;
            paid.Add(Shop.RefreshCost);
            Shop.RefreshShopItem(null);
            Serve();
            Assert.Equal(expected, Client.Me.Gem.Amount);
        }
        Assert.Equal([20, 20, 40, 40, 80], paid);
    }

    [Fact]
    public void The_server_sells_a_slot_once_and_a_package_only_within_its_rules()
    {
        var player = Another("grown");
        int Code(string request, params System.Text.Json.Nodes.JsonNode?[] arguments) => (int)player.Ask(request, arguments)[0]!;

        Assert.Equal(4102, Code("Shop.Buy", 2, 0));
        player.Ask("Shop.GetShopItem", 2);
        // The calls run from left to right, so the first purchase of slot 0 succeeds and the
        // second is refused. Before GetShopItem even the first one was refused, with 4102.
        Assert.Equal([0, 4101, 2001], [Code("Shop.Buy", 2, 0), Code("Shop.Buy", 2, 0), Code("Shop.Buy", 2, -1)]);
        Assert.Equal([0, 4101], [Code("Mall.BuyPackage", 10231), Code("Mall.BuyPackage", 10231)]);
        Assert.Equal([2001, 4104], [Code("Mall.BuyPackage", Journey), Code("Mall.RequestPackageOrder", 10239)]);
    }

    [Fact]
    public void A_package_that_was_paid_but_not_collected_comes_by_letter_once()
    {
        var player = Another("grown");
        player.Post("/order", ("paid", (string)player.Ask("Mall.RequestPackageOrder", Journey)[1]![1]!));
        player.Ask("Mall.QueryPackage");
        // The first query sends the letter, and this second one must not send another. The package
        // counts as bought once, and nothing is left to collect.
        Assert.Equal(1, (int)player.Ask("Mall.QueryPackage")[1]![1]![$"{Journey}"]!);
        Assert.Equal("[]", player.Ask("Mall.GetPackageReward")[1]![0]!.ToJsonString());
        Assert.Single(player.Pushes, "Mail.OnNewMail");
    }

    [Fact]
    public void The_shelf_comes_from_the_cache_without_its_damaged_files()
    {
        Client.Mall.QueryPackage(false, null);
        Serve();
        var count = Shelf.PackageInfos.Count;
        Shelf[Gift]!.Read();
        CacheFile.Save($"MallPackage/{Supplies}", "damaged");

        // Signing in reads the shelf from the cache files: the damaged package is missing, and the
        // read mark of Gift is kept. The query below brings the package back without losing that
        // mark.
        SignIn();
        TakeError();
        Assert.Equal($"Load local MallPackage [{Supplies}] cache failed! Delete the cache.", TakeError());
        Assert.Equal(count - 1, Shelf.PackageInfos.Count);
        Assert.True(Shelf[Gift]!.IsRead);
        Client.Mall.QueryPackage(false, null);
        Serve();
        Assert.Equal(count, Shelf.PackageInfos.Count);
        Assert.True(Shelf[Gift]!.IsRead);

        // Without a usable index none of the packages can be loaded, even those whose own files
        // are sound.
        CacheFile.Save("MallPackage/Index", "[{}]");
        SignIn();
        TakeError();
        Assert.Equal("Load local MallPackage index failed! Clear all local cache.", TakeError());
        Assert.Empty(Shelf.PackageInfos);
    }

    [Fact]
    public void Each_days_gift_is_announced_anew()
    {
        Client.Mall.QueryPackage(false, null);
        Serve();
        foreach (var package in Shelf.PackageInfos.Values)
            package.Read();
        Assert.False(Client.Mall.MallPackageNotifyMark);

        Clock.Skip(TimeSpan.FromDays(1));
        Client.System.CheckDaytime();
        Serve();
        Assert.True(Client.Mall.MallPackageNotifyMark);

        // Buying Gift alone puts out the mark, so no other package was announced as new.
        Shelf[Gift]!.Buy((_, _) => { });
        Serve();
        Assert.False(Client.Mall.MallPackageNotifyMark);
    }

    /// <summary>
    /// 90 minutes show as 2 hours and not as 1, and a whole day still counts in hours.
    /// </summary>
    [Theory]
    [InlineData(86400, "24小时")]
    [InlineData(5400, "2小时")]
    [InlineData(59, "59秒")]
    public void The_time_left_is_told_in_one_unit(int seconds, string text) =>
        Assert.Equal(text, MallPackageItem.GetTimeText(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void Only_the_newest_thirty_broadcasts_are_kept()
    {
        Client.Mall.GetMallBroadcast(MallType.LuckyCat, 7, null);
        Answer($"[0,[[{string.Join(',', Enumerable.Range(1, 31).Select(i => $"{{'Amount':{i},'Time':{i}}}"))}]]]");
        // Of 31 lines the oldest is dropped, which leaves 2 to 31. The next request carries 31,
        // the newest line known.
        Assert.Equal(Enumerable.Range(2, 30), Client.Mall.LuckCatBroadcastList.Select(line => line.amount));
        Client.Mall.GetMallBroadcast(MallType.LuckyCat, 7, null);
        Assert.Equal("Mall.GetMallBroadcast [2,7,31]", Answer("[0,[[]]]"));
    }

    [Fact]
    public void Gathered_gold_counts_gains_and_not_what_makes_up_for_spending()
    {
        var checker = TaskChecker.CreateChecker("GatherGold", "", 10000, DailyTaskStat.Create());
        Client.Me.Gold.SetValue(1000, 0);
        // Only what exceeds the highest value so far counts: 1000 to 1200 gives 200, the climb
        // from 900 to 1100 nothing, and 1300 another 100. The event from 500 to 800 adds its 300,
        // which makes 600.
        foreach (var gold in (int[])[1000, 1200, 900, 1100, 1300])
        {
            Client.Me.Gold.SetValue(gold, 0);
            checker.OnEvent(EventEnum.System_OnlineTime, []);
        }
        checker.OnEvent(EventEnum.Player_GoldSet, [500L, 800L]);
        Assert.Equal(600, checker.TaskProgress);
    }
}
