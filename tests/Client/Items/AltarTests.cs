/*
 * Checks the draws at the two altars: when a free one is allowed, what is guaranteed, what a draw
 * costs and what becomes of a hero the player already holds too often. Draws are queued and
 * answered by Serve(), but one that cannot be paid is refused by the client at once. Tests that
 * set counters or times on the client do so to reach a state without playing up to it.
 */
using GameClient;
using Server.Game;

namespace Tests;

public sealed class AltarTests : SignedInTest
{
    static AltarInfo Mortal => Client.Altar[1]!;
    static AltarInfo Fairy => Client.Altar[2]!;

    /// <summary>
    /// The cooldown is 600 seconds, so 100 seconds after a draw 500 are left. Once five are drawn,
    /// or from level 60 on, no draw is free, and no waiting time is shown either.
    /// </summary>
    [Theory]
    [InlineData(59, 0, null, true, 0)]
    [InlineData(59, 1, 100, false, 500)]
    [InlineData(59, 4, 600, true, 0)]
    [InlineData(59, 5, 100, false, 0)]
    [InlineData(60, 0, null, false, 0)]
    public void Free_draws_follow_the_count_of_the_day_the_cooldown_and_the_level(int level, int drawn, int? secondsAgo, bool isFree, int wait)
    {
        Client.Me.Level.SetLevel(level, 0);
        Mortal.TodayFreeCalled = drawn;
        // The minus binds before ??, so null makes the whole difference null and the time 0, as if
        // there had been no draw.
        Mortal.LastFreeTime = Client.System.NowTimeStamp - secondsAgo ?? 0;
        Assert.Equal(isFree, Mortal.CanFreeCall);
        // Leaves two seconds for the time that passes during the test.
        Assert.InRange(Mortal.FreeCDTime, wait - 2, wait);
    }

    [Fact]
    public void Every_ten_draws_bring_a_hero_and_sixty_a_legend()
    {
        List<RewardItemInfo> all = [];
        var gems = Client.Me.Gem.Amount;
        for (var i = 0; i < 6; i++)
        {
            Fairy.Call_10((_, rewards) => all.AddRange(rewards!));
            Serve();
            // Looks at the last ten rewards only, so each batch has to contain a hero of its own.
            Assert.Contains(all[^10..], reward => reward.Data is RewardHero);
        }
        // OriginItem is set when a hero was turned into soul stones; null means that a real hero
        // of grade 4 or more came within the first ten.
        Assert.Contains(all[..10], reward => reward is { Data: RewardHero { Grade: >= 4 }, OriginItem: null });
        Assert.Contains(all, reward => reward.Data is RewardHero { Grade: >= 5 });
        Assert.Equal(gems - 6 * 1080, Client.Me.Gem.Amount);
    }

    [Fact]
    public void The_first_free_draw_brings_the_hero_of_the_story_and_is_remembered()
    {
        RewardItemInfo? drawn = null;
        Fairy.FreeCall((_, reward) => drawn = reward);
        Serve();
        Assert.Equal(8012, drawn!.Data.ID);

        // Pretends on the client that nothing was drawn; the refresh has to bring back the
        // server's count, and with it the end of the free draw.
        Fairy.TodayFreeCalled = 0;
        Client.Altar.RefreshAllAltars(null);
        Serve();
        Assert.Equal((false, false, 7), (Fairy.CanFreeCall, Client.Altar.NotifyMark.IsNotify, Fairy.TotalCallCount_1));
    }

    [Fact]
    public void A_hero_of_whose_kind_the_player_holds_fifty_comes_as_soul_stones()
    {
        const int kind = 8012;
        OnServer(player =>
        {
            var heroes = player.State.Object("Hero");
            // Adds the numbers 2 to 50 to the hero who is there, which makes fifty. The copy gets
            // its own id, in step with its key.
            for (var id = kind * 1000 + 2; id <= kind * 1000 + 50; id++)
                (heroes[$"{id}"] = heroes[$"{kind * 1000 + 1}"]!.DeepClone())["ID"] = id;
        });
        var stones = Client.Hero.GetBaseData(kind)!.SoulStone!;
        var held = stones.NowAmount;
        RewardItemInfo? drawn = null;
        Fairy.FreeCall((_, reward) => drawn = reward);
        Serve();
        Assert.Equal((stones, kind), (drawn!.Data, drawn.OriginItem?.Data.ID));
        Assert.Equal(held + drawn.Amount, stones.NowAmount);
        Assert.Equal(50, Client.Me.GetMyHerosBy(kind).Count());
    }

    [Fact]
    public void A_hundred_draws_are_paid_in_gold_and_count_as_ten_for_tasks()
    {
        object[]? counted = null;
        Client.EventMgr.AddListener(EventEnum.Altar_Call_10, (_, args) => counted = args);
        var gold = Client.Me.Gold.NowValue;
        Mortal.Call_100((_, rewards) => Assert.Equal(100, rewards!.Count));
        Serve();
        // The listener for ten draws receives 10 as the count, not 100, and is told once.
        Assert.Equal([1, 10], counted);
        // The price is 1,800,000; the range leaves room for gold that comes in by itself
        // meanwhile.
        Assert.InRange(gold - Client.Me.Gold.NowValue, 1_790_000, 1_800_000);
    }

    [Fact]
    public void A_draw_that_cannot_be_paid_is_not_sent()
    {
        // One gem below the price of 1080. No request may leave the client, so the callback
        // reports the failure without an answer.
        Client.Me.Gem.SetAmount(1079, null);
        Fairy.Call_10((success, rewards) => Assert.True(!success && rewards == null));
        Assert.Empty(Serve());
        // A discount of 7 means seven tenths: 1080 * 0.7 = 756, which the 1079 gems cover.
        Fairy.Data.Call_10.Discount = 7;
        Assert.Equal((true, 756), (Fairy.CanCall_10, Fairy.Data.Call_10.GetDiscountCost()));
    }
}
