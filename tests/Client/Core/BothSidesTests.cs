/*
 * Plays purchases, day changes and growing counters through the client and compares what it works
 * out by itself with what the server holds. The tests write state inside OnServer, act through the
 * client's modules and call Serve before they compare what depends on an answer. Within a test the
 * same client and player go through all rounds of a loop, so what one round leaves behind is still
 * there for the next.
 */
using System.Text.Json.Nodes;
using GameClient;
using Server.Game;

namespace Tests;

/// <summary>What the client counts, foretells or refuses by itself is what the server does.</summary>
public sealed class BothSidesTests : SignedInTest
{
    static MeInfo Me => Client.Me;

    /// <summary>
    /// Delegates and texts are built anew at each access; the foreach reads it once, after the
    /// server state is set. Request and Arguments hold a raw call for the same kind of purchase,
    /// sent once CanBuy turns false. Rooms go seven at a time: with 20 to add, buying happens at 0
    /// and 7 and ends at 14, since 21 is over 20.
    /// </summary>
    static Dictionary<string, (Func<bool> CanBuy, Func<long> Price, Action<Action<bool>> Buy, string Request, string Arguments)> Purchases => new()
    {
        ["stamina"] = (() => Me.Stamina.CanBuy, () => Me.Stamina.BuyGemCost, Me.Stamina.BuyStamina, "Stamina.BuyStamina", "[]"),
        ["adventure points"] =
            (() => Me.AdventureValue.CanBuy, () => Me.AdventureValue.BuyGemCost, Me.AdventureValue.BuyAdvValue, "AdventureValue.BuyAdventureValue", "[]"),
        ["skill points"] =
            (() => Client.Hero.SkillPoint!.CanBuy, () => Client.Hero.SkillPoint!.BuyGemCost, Client.Hero.SkillPoint!.BuySkillPoint, "Hero.BuySkillPoint", "[]"),
        ["sweeps of the maze"] = (() => Client.Maze.LeftBuySweepTimes > 0, () => Client.Maze.BuySweepGemCost, Client.Maze.BuySweep, "Maze.BuySweep", "[]"),
        ["shakes of the money tree"] = (() => Client.MoneyTree.RemainPayShakeCount > 0, () => Client.MoneyTree.CostGemOfShake,
            done => Client.MoneyTree.ShakeMoneyTreePay(1, done), "Gold.Shake_Pay", "[1]"),
        ["new starts of the conquest"] = (() => Client.Conquest.RemainResetTimes > 0, () => 0, Client.Conquest.ResetConquest, "Conquest.ResetConquest", "[]"),
        ["rooms"] = (() => Bag.ExtendRoom + 7 <= Bag.Data.MaxRoom - Bag.Data.BaseRoom, () => Bag.GetExtendCost(7, ItemType.Gem), done => Bag.Extend(7, done), "Bag.ExtendBags",
            $"[[[{Bag.Data.BagID},{Bag.Data.MaxRoom}]],10200]"),
    };

    static BagInfo Bag => Client.Bag.GetBagInfoByType(ItemClass.Material)!;

    /// <summary>Buys until the client refuses.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void Each_purchase_costs_what_was_said_and_ends_for_both_at_once(int vip)
    {
        OnServer(player =>
        {
            player.Profile["VipLevel"] = vip;
            player.State.Object("Bag").Object("10200")["Amount"] = 10_000_000;
            player.State.Object("Today").Object("MoneyTree")["FreeCount"] = 99;
            foreach (var counter in (Counter[])[player.Stamina, player.AdventureValue, player.SkillPoint])
                counter.Add(-counter.Value);
        });
        foreach (var (name, (canBuy, price, buy, request, arguments)) in Purchases)
        {
            for (var n = 0; canBuy(); n++)
            {
                // Stops with the name of the purchase if the client's limit does not come, where
                // the loop would otherwise run on.
                Assert.True(n < 100, name);
                // Balance and price are read first, since the purchase may change both. As bought
                // starts as false, an answer that does not come fails the check too.
                var (gems, cost, bought) = (Me.Gem.Amount, price(), false);
                buy(success => bought = success);
                Serve();
                Assert.Equal((name, true, gems - cost), (name, bought, Me.Gem.Amount));
            }
            var accepted = true;
            // Goes past the module and its own refusal straight to the server. As accepted starts
            // as true, only a callback that reports failure lets the test pass.
            Client.DataPack.Request(request.Split('.')[0], request.Split('.')[1], ZorvPlugin.Data.Json.JArray.Parse(arguments), null, success => accepted = success);
            Serve();
            Assert.Equal((name, false), (name, accepted));
        }
    }

    [Fact]
    public void What_was_done_yesterday_and_answered_today_leaves_the_new_day_its_counts()
    {
        var shop = Client.Shop.GetAllShops(unlockedOnly: true)[0];
        foreach (var (name, act, count) in new (string, Action, Func<int>)[]
        {
            ("stamina", () => Me.Stamina.BuyStamina(null), () => Me.Stamina.TodayBuyTimes),
            ("adventure points", () => Me.AdventureValue.BuyAdvValue(null), () => Me.AdventureValue.TodayBuyTimes),
            ("skill points", () => Client.Hero.SkillPoint!.BuySkillPoint(null), () => Client.Hero.SkillPoint!.TodayBuyTimes),
            ("conquest", () => Client.Conquest.ResetConquest(null), () => Client.Conquest.TodayResetTimes),
            ("maze", () => Client.Maze.Sweep(Client.Maze.PassMazeID, (_, _) => { }), () => Client.Maze.TodaySweepTimes),
            ("errands", () => Client.RingTask.RefreshInfo(true, null), () => Client.RingTask.TodayRefreshedTimes),
            ("dispatch", () => Client.ImmortalTask.RefreshInfo(null), () => Client.ImmortalTask.TodayRefreshedTimes),
            ("shop", () => shop.RefreshShopItem(null), () => shop.TodayManualRefresh),
        })
        {
            // The act is sent on one day and answered on the next, so its count has to read 0. The
            // second one is answered on its own day and has to read 1, which shows that the count
            // does move.
            Begin(act);
            ServeTomorrow();
            Assert.Equal((name, 0), (name, count()));
            Begin(act);
            Serve();
            Assert.Equal((name, 1), (name, count()));
        }

        void Begin(Action act)
        {
            OnServer(player =>
            {
                player.Profile["VipLevel"] = 12;
                foreach (var counter in (Counter[])[player.Stamina, player.AdventureValue, player.SkillPoint])
                    counter.Add(-counter.Value);
            });
            act();
        }
    }

    [Fact]
    public void Limits_agree_at_every_level()
    {
        // The levels run 9, 22, 35 and so on up to 100, which 9 + 7 * 13 meets exactly, so each
        // VIP level is tried at eight of them.
        for (var vip = 0; vip <= Client.VIP.MaxLevel; vip++)
            for (var level = 9; level <= 100; level += 13)
            {
                (long, long, long, long)? served = null;
                OnServer(player =>
                {
                    player.Profile["VipLevel"] = vip;
                    // Experience is set to the table's value for level - 1 and counted from now;
                    // CheckLevel then lets the server take up the level that follows.
                    player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = Me.Level.GetExpByLevel(level - 1), ["Start"] = player.Now };
                    player.CheckLevel();
                    foreach (var counter in (Counter[])[player.Stamina, player.AdventureValue, player.SkillPoint])
                        counter.Add(-counter.Value);
                    // Foretells the server's state 4900 seconds ahead on a deep copy, so that the
                    // real state stays untouched. The client then skips the same time without a
                    // Serve and has to reach these values by its own counting.
                    var later = new Server.Game.Player(player.ID, player.State.DeepClone().AsObject(), player.Notes, tables, player.Now + 20 * 245);
                    later.CheckLevel();
                    served = (later.MaxStamina, later.Stamina.Value, later.AdventureValue.Value, later.SkillPoint.Value);
                });
                Clock.Skip(TimeSpan.FromSeconds(20 * 245));
                Assert.Equal(served, (Me.Stamina.MaxValue, Me.Stamina.NowValue, Me.AdventureValue.NowValue, Client.Hero.SkillPoint!.NowValue));
            }
    }

    readonly Server.Tables tables = new(new(BuiltContent.Folder));

    /// <summary>Stamina is full when the player begins, and its limit rises with the levels that come by time.</summary>
    /// <param name="moves">The player moves to another stage first, which counts what has come until then.</param>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 6)]
    public void Full_stamina_grows_on_under_the_limit_of_a_new_level(bool moves, int hours)
    {
        OnServer(player =>
        {
            // One point short of the table's value for 10, so that the first experience to come by
            // time can raise the level.
            player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = Me.Level.GetExpByLevel(10) - 1, ["Start"] = player.Now };
            player.CheckLevel();
            // A player who stays starts at the limit; one who moves starts 5 below it with an hour
            // of growth not yet counted.
            player.State.Object("Restore")["Stamina"] = new JsonObject { ["Value"] = player.MaxStamina - (moves ? 5 : 0), ["Start"] = moves ? player.Now - 3600 : 0 };
        });
        var limit = Me.Stamina.MaxValue;
        if (moves)
        {
            Client.Campaign[Client.Campaign.NowHook - 1]!.StartGame(null);
            Serve();
        }
        for (var i = 0; i < hours * 30; i++)
        {
            Clock.Skip(TimeSpan.FromMinutes(2));
            Frames(2);
            Serve(); // Nothing grows before the server has told the time after a jump.
            Frames(2);
        }
        Assert.True(Me.Stamina.MaxValue > limit);
        Assert.Equal(Me.Stamina.MaxValue, Me.Stamina.NowValue);
        var held = Me.Stamina.NowValue;
        OnServer(player => Assert.Equal(held, player.Stamina.Value));
    }

    /// <summary>Signs that were used have left the bag.</summary>
    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(2, 1, 2)]
    [InlineData(1, 2, 1)]
    [InlineData(5, 2, 1)]
    [InlineData(5, 3, 0)]
    [InlineData(0, 1, 0)]
    public void A_holding_takes_as_many_protection_signs_as_the_dialog_offers(int owned, int used, int left)
    {
        // The results fit the smaller of the amount held and 3 less those used: 5 held and 2 used
        // leave 1, while 2 held and 1 used leave 2.
        Client.Mine.ProtectSign.SetAmount(owned, null);
        Assert.Equal(left, new MineInfo { ProtectCount = used }.RemainUseProtectCount);
    }
}
