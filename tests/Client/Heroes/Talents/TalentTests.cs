/*
 * Checks what talents add to a hero, how their levels are capped, and how resets and exchanges
 * move powder, soul stones and gems. Pure calculations use Hero(), a hero built from JSON that
 * does not belong to the account; everything that sends a request uses Lead and needs Serve()
 * before the result can be read. The powder tests take the amount before a step and compare it
 * with the exact price, so that no sequence of steps can create powder.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class TalentTests : SignedInTest
{
    /// <summary>
    /// Looked up at each use, so after SignIn it is the hero of the newly loaded account and not
    /// the old object.
    /// </summary>
    static HeroInfo Lead => Client.Me.GetMyHero(8001001)!;
    static int Powder => Client.Me.CommonSoulStuff.Amount;
    /// <summary>
    /// Writes each talent as id, level and rating, a different order from the JSON that is read:
    /// rating 2 at level 7 gives [101,7,2].
    /// </summary>
    static string Talents(HeroInfo hero) => JArray.From(hero.Talents, talent => talent.toArray()).ToString();

    /// <summary>
    /// Rank 7 allows talent levels up to 7, and without equipment the talents are the only
    /// difference between two such heroes.
    /// </summary>
    static HeroInfo Hero(string talents) => new($$"""{"ID":8001002,"Rank":7,"Rating":0,"Level":1,"Equip":[],"Talent":{{talents}}}""");

    [Fact]
    public void Talents_add_to_attributes_and_battle_power()
    {
        // 2 % attack at the factors 2 and 1.5; 160 life; a locked talent.
        var plain = Hero("[]");
        var hero = Hero("""[{"TalentID":102,"Rating":4,"Level":3},{"TalentID":103,"Rating":0,"Level":1},{"TalentID":105,"Rating":0,"Level":0}]""");
        var factor = Client.Talent.GetLevelData(4, 3)!.RkRatio * 1.5f;
        Assert.Equal(plain.BaseAttr.Attack * 2 * factor / 100, hero.PlusAttr.Attack - plain.PlusAttr.Attack, 3);
        // Talent 103 brings the 160 life; talent 105 is at level 0 and must add no armour.
        Assert.Equal((160, 0), (hero.TotalAttr.Life - plain.TotalAttr.Life, hero.TotalAttr.Armor - plain.TotalAttr.Armor));
        Assert.Equal("生命：+160", hero.Talents[1].GetDetail(null));

        // With equal total attributes the rest of the battle power can only come from the talents
        // themselves, which is worth 40 here.
        hero.TotalAttr = plain.TotalAttr;
        hero.CalcBattlePoint();
        Assert.Equal(plain.BattlePoint + 40, hero.BattlePoint);
    }

    [Fact]
    public void Levels_are_capped_when_read_and_when_stars_fall()
    {
        // Three forms are read: a bare number, an object and null. The object's level 9 is cut to
        // the hero's rank 7, and null becomes an empty talent [0,0,0]. When the rank falls to 4,
        // the levels 5 and 7 both drop to 4.
        var hero = Hero("""[9,{"TalentID":101,"Rating":2,"Level":9},null]""");
        Assert.Equal("[[102,5,0],[101,7,2],[0,0,0]]", Talents(hero));
        hero.Rank.SetRank(4);
        Assert.Equal("[[102,4,0],[101,4,2],[0,0,0]]", Talents(hero));
    }

    [Fact]
    public void Every_talent_has_an_effect_to_show() =>
        Assert.All(Client.Talent, data =>
        {
            var talent = new TalentInfo(Lead, data, 0, 0);
            talent.SetLevel(1);
            Assert.NotEmpty(talent.attrName);
        });

    [Fact]
    public void The_red_dot_follows_the_powder_and_passes_to_a_new_talent()
    {
        Lead.NotifyEnabled = true;
        // Exactly the price of the first talent lights the mark, and one powder less puts it out.
        // CheckNotify has to run after each change of the amount before the mark is read.
        Client.Me.CommonSoulStuff.SetAmount(Lead.Talents[0].UpgradeSoulStoneCost, null);
        Client.CheckNotify();
        Assert.True(Lead.TalentNotifyMark);
        Client.Me.CommonSoulStuff.ChangeAmount(-1);
        Client.CheckNotify();
        Assert.False(Lead.TalentNotifyMark);

        Lead.ResetTalent([], null);
        Serve();
        // The reset replaces the talents, and the count of three shows that the marks of the
        // replaced ones no longer hang below the hero's mark.
        Assert.Equal(3, Lead.TalentNotifyMark!.SubNotifyCount);
    }

    [Fact]
    public void An_exchange_after_a_second_reset_names_the_talent_that_the_server_gives()
    {
        for (var i = 0; i < 2; i++)
        {
            // One of three talents is named in the list and stays, so each reset discards two;
            // after two rounds four are waiting, and index 3 below is the last of them.
            Lead.ResetTalent([1], null);
            Serve();
            Lead.GetDiscardedTalents(null);
            Serve();
        }
        Assert.Equal(4, Lead.DiscardedTalents!.Count);

        // The price is taken before the exchange, since the exchange changes the talents it is
        // computed from.
        var expected = Powder - Lead.GetExchangeNeedPowdr(3, 1);
        Lead.ExchangeTalents(3, 1, null);
        Serve();
        Assert.Equal(expected, Powder);
        var shown = Talents(Lead);
        SignIn();
        Assert.Equal(shown, Talents(Lead));
    }

    [Fact]
    public void Powder_that_comes_back_is_kept_also_beyond_the_carry_limit()
    {
        // The stored powder is set to the carry limit, so whatever the reset returns beyond its
        // own cost has to go over the limit instead of being cut off.
        OnServer(player => player.State["Bag"]![$"{Client.Me.CommonSoulStuff.Data.ID}"]!["Amount"] = Client.Me.CommonSoulStuff.Data.MaxAmount);
        Lead.ResetTalent([], null);
        Serve();
        Assert.True(Powder > Client.Me.CommonSoulStuff.Data.MaxAmount);
    }

    [Fact]
    public void Resetting_new_talents_again_and_again_makes_no_powder()
    {
        // The first reset uses up the raised talents and returns their powder. The new ones hold
        // none, so the second reset must cost the full price for three talents.
        Lead.ResetTalent([], null);
        Serve();
        var before = Powder;
        Lead.ResetTalent([], null);
        Serve();
        Assert.Equal(before - 3 * Client.Talent.ResetCostPowderAmount, Powder);
    }

    [Fact]
    public void Exchanging_two_talents_back_and_forth_makes_no_powder()
    {
        Lead.ResetTalent([], null);
        Serve();
        Lead.GetDiscardedTalents(null);
        Serve();
        var before = Powder;
        for (var i = 0; i < 2; i++)
        {
            // The same pair changes places twice and ends as it began; only the price of two
            // exchanges may be missing.
            Lead.ExchangeTalents(0, 0, null);
            Serve();
        }
        Assert.Equal(before - 2 * Client.Talent.ResetCostPowderAmount, Powder);
    }

    [Fact]
    public void A_level_reset_costs_gems_and_returns_soul_stones()
    {
        var (gems, stones) = (Client.Me.Gem.Amount, Lead.NowSoulStone);
        // This overload resets the hero's level for gems, unlike the one with a list, which draws
        // new talents. The requests are filtered by "Hero." so that others sent at the same time
        // do not matter.
        Lead.ResetTalent(null);
        Assert.Equal(["Hero.ResetTalent [8001001]"], Serve().Where(request => request.StartsWith("Hero.")));
        Assert.Equal(gems - Lead.ResetTalentGemCost, Client.Me.Gem.Amount);
        Assert.True(Lead.NowSoulStone > stones);
        Assert.Equal(HeroInfo.ResetTalentState.NoNeed, Lead.GetResetTalentState());
    }

    [Fact]
    public void Soul_stones_become_powder_by_the_first_rank_of_their_hero()
    {
        var before = Powder;
        Lead.GetSophia([new(Lead.Data.Data.SoulStone!, 3), new(Client.Me.CommonSoulStone.Data, 2)], null);
        Serve();
        // Three stones of the hero count 5 powder each and two common ones count 1 each: 3 * 5 + 2
        // = 17.
        Assert.Equal(before + 3 * 5 + 2, Powder);
    }
}
