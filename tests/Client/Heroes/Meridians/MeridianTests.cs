/*
 * Checks the meridians of a hero: the bonus they give, their descriptions, and the way of stones
 * from the bag to the server. SimulatePutStone moves a stone at once on the client and counts it
 * as pending; PutStone, SettleStones or UpMeridianRank then sends the pending ones. The stone
 * tests follow this through State, whose last number is measured against the bag at the start of
 * the test. Serve lets the server answer, while Answer plays a given reply.
 */
using GameClient;

namespace Tests;

public sealed class MeridianTests : SignedInTest
{
    static HeroInfo Lead => Client.Me.GetMyHero(8001001)!;
    static MeridianInfo Meridian => Lead.Meridian!;

    /// <summary>
    /// Filled in the constructor, after the base class has run. xUnit builds a new instance for
    /// each test, so the count starts afresh.
    /// </summary>
    readonly int stonesAtFirst;

    public MeridianTests() => stonesAtFirst = MeridianInfo.Stone.NowAmount;

    /// <summary>Lit points, stones in the next point, pending stones and stones spent.</summary>
    (int, int, int, int) State =>
        (Meridian.MeridianLevel, Meridian.StoneInNextLevel, Meridian.StoneUse, stonesAtFirst - MeridianInfo.Stone.NowAmount);

    /// <summary>
    /// A hero built without the server, for checks that depend on the meridian numbers alone.
    /// </summary>
    static HeroInfo Hero(int rank, int level, int stones = 0) => new(8001002, 1, 0, 1, 0, level, stones, rank, null);

    static void PutIn(int stones)
    {
        for (var i = 0; i < stones; i++)
            Meridian.SimulatePutStone(null);
    }

    /// <summary>
    /// The third field chooses the meaning: 0 makes the first number flat, 1 makes it a percentage,
    /// 2 drops it, and the second number is the growth. With two fields they are flat value and
    /// percentage without growth; a single field or null gives zeros.
    /// </summary>
    [Fact]
    public void Cells_give_a_flat_value_a_percentage_and_a_growth()
    {
        (string? Cell, (float, float, float) Expected)[] cases =
        [
            ("12|3|0", (12, 0, 3)), ("5|1|1", (0, 5, 1)), ("5|1|2", (0, 0, 1)), ("4|6", (4, 6, 0)), ("7", default), (null, default),
        ];
        Assert.All(cases, one => Assert.Equal(one.Expected, MeridianAttr.ParseValue(one.Cell)));
    }

    [Fact]
    public void The_bonus_holds_all_passed_ranks_and_the_lit_points()
    {
        Assert.Null(Hero(1, 0).Meridian!.Attr);

        // Points 1 and 6 give 4 attack and 3 more each rank; point 9 gives 1 % and .5 more.
        var hero = Hero(3, 2, 4);
        // Ranks 1 and 2 are passed and count in full: 4 and 7 attack from each of the two points.
        // In rank 3 only point 1 of them is lit, for 10, which makes 32. Point 9 adds 1 % and 1.5
        // %.
        Assert.Equal((2 * 4 + 2 * 7 + 10, 2.5f), (hero.Meridian!.Attr!.BaseAttr.Attack, hero.Meridian.Attr.PercentAttr.Attack));
        // The flat bonus is added before the percentage is applied.
        Assert.Equal((hero.CalcBaseAttr().Attack + 32) * 1.025f, hero.BaseAttr.Attack, 2);
        Assert.Equal(54 + 81 + 12 + 14 + 4, hero.Meridian.SoulStoneUsed);

        // A server's numbers can be anything.
        Assert.Equal(Hero(5, 0).Meridian!.SoulStoneUsed, Hero(int.MaxValue, 0, int.MinValue).Meridian!.SoulStoneUsed);
        // Nine points are the most that a rank holds, so a higher level counts as 9.
        Assert.Equal(Hero(1, 9).Meridian!.SoulStoneUsed, Hero(1, int.MaxValue).Meridian!.SoulStoneUsed);

        var complete = Hero(5, 0);
        // Rank 5 means that all four ranks are passed. There is no further upgrade, and NextData
        // stays at the last rank.
        Assert.Equal((false, 4, 0), (complete.Meridian!.UpgradeState, complete.Meridian.NextData!.Rank, MeridianAttrInfo.CalcLeftMeridianCount(complete)));
    }

    [Fact]
    public void Descriptions_fall_into_columns_also_when_a_piece_is_missing()
    {
        var columns = MeridianAttrInfo.GetMeridianAttrAllDescription(1, 1, 2, 2, null, null)!;
        Assert.StartsWith("攻击\n生命\n", columns[0]);
        Assert.StartsWith("+ 7\t（已解锁）\n+ 130\t<color=#053945FF>（激活<color=#359040FF>阴谷", columns[1]);
        // The pieces are dealt out in turn. The second column still gets its line break for the
        // missing fourth piece, so the rows stay level.
        Assert.Equal(["a\nc", "b\n"], MeridianAttrInfo.ParseAttrDesc("a|b|c", 2).Select(column => column.ToString()));
    }

    [Fact]
    public void Stones_on_their_way_are_not_sent_again()
    {
        PutIn(4);
        Meridian.PutStone(null);
        // The first call has sent the 4 stones and no answer has come yet, so this one sends
        // nothing. They stay in the pending count, 4 + 5 = 9, until the server confirms them.
        Meridian.PutStone(null);
        PutIn(5);
        Assert.Equal((6, 2, 9, 9), State);

        Assert.Equal(["Hero.PutStone [8001001,4]"], Serve().Where(request => request.StartsWith("Hero.")));
        Assert.Equal((6, 2, 5, 9), State);

        Meridian.PutStone(null);
        Serve();
        SignIn();
        Assert.Equal((6, 2, 0, 9), State);
    }

    [Fact]
    public void Stones_that_are_refused_when_the_page_closes_go_back_into_the_bag()
    {
        var before = State;
        PutIn(9);
        // Unlike PutStone, whose refused stones stay pending, settling undoes the points and
        // returns the stones to the bag when it is refused.
        Meridian.SettleStones();
        Answer("""[2003,[0,"",""]]""");
        Assert.Equal(before, State);
    }

    [Fact]
    public void Refused_stones_stay_pending_and_go_with_the_breakthrough()
    {
        Lead.NotifyEnabled = true;
        PutIn(50);
        // Only 43 of the 50 stones fit into the rank. The other 7 calls take nothing from the bag.
        Assert.Equal((9, 0, 43, 43), State);
        Client.CheckNotify();
        Assert.True(Lead.MeridianNotifyMark);

        Meridian.PutStone(null);
        Answer("""[2003,[0,"",""]]""");
        Meridian.UpMeridianRank(null);
        Assert.Contains("Hero.UpMeridianRank [8001001,43]", Serve());
        Assert.Equal((3, 12), (Meridian.MeridianRank, Meridian.UpgradeNeedStone));
        Assert.False(Lead.MeridianNotifyMark);
        SignIn();
        Assert.Equal((0, 0, 0, 43), State);
    }
}
