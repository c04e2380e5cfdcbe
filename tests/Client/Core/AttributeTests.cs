/*
 * Pins down the arithmetic, rounding, parsing and display of the two attribute sets, PrimaryAttr
 * with five fields and ExtraBuff with eight. Small in-memory style tables made by Level and
 * SmallDatabase supply the rows that the constructors read. Most comparisons go through ToList, so
 * the order of its fields is part of what is tested. Five and Eight number their fields in that
 * order, which makes a swapped field show at once.
 */
using GameClient;

namespace Tests;

public class AttributeTests
{
    static readonly EquipType Hat = new(3, "帽") { LifeFac = .5f, AttackFac = 2, ArmorFac = 3, OtherFac = 4 };

    /// <summary>
    /// Columns that the insert leaves out are null. The database is closed on return, so the row
    /// has to be read completely by the constructor.
    /// </summary>
    static EquipAttrFac Level(string sql = "insert into Level (Level, Attack) values (7, '1.5|2.5')")
    {
        using var database = new SmallDatabase("create table Level (Level int, Life text, Attack text, Armor text, Critical text, CriticalLv text, " +
            "DeCritical text, Vampirism text, DeArmor text, Hit text, Dodge text, DeDamage text); " + sql);
        var reader = database.Access.ReadFullTable("Level");
        reader.Read();
        return new EquipAttrFac(reader);
    }

    static readonly PrimaryAttr Five = new() { Life = 1, Armor = 2, Attack = 3, MoveSpeed = 4, AttackRate = 5 };
    static readonly ExtraBuff Eight = new()
    {
        Critical = 1, CriticalLv = 2, DeCritical = 3, Vampirism = 4, DeArmor = 5, Hit = 6, Dodge = 7, DeDamage = 8,
    };

    [Fact]
    public void Sets_are_computed_with_field_by_field()
    {
        Assert.Equal([2, 4, 6, 8, 10], (Five + Five).ToList());
        Assert.Equal([9, 8, 7, 6, 5], (10 - Five).ToList());
        Assert.Equal([1.5f, 3, 4.5f, 6, 7.5f], (Five * 1.5f).ToList());
        Assert.Equal(Five.ToList(), (Five * Five / Five).ToList());
        // Floats divide by zero without an exception, and the set passes the infinity on.
        Assert.Equal(float.PositiveInfinity, (Five / 0).Life);
        Assert.Equal([2, 4, 6, 8, 10, 12, 14, 16], (Eight + Eight).ToList());
        Assert.Equal([7, 6, 5, 4, 3, 2, 1, 0], (8 - Eight).ToList());
        Assert.Equal([1, 4, 9, 16, 25, 36, 49, 64], (Eight * Eight).ToList());
        Assert.Equal([1, 1, 1, 1, 1, 1, 1, 1], (Eight / Eight).ToList());
        // Zero is not positive: Five - 1 starts with 0 and counts 4.
        Assert.Equal((5, 4, 8, 0), (Five.GetPositiveAttrCount(), (Five - 1).GetPositiveAttrCount(), Eight.GetPositiveAttrCount(), default(ExtraBuff).GetPositiveAttrCount()));
    }

    [Theory]
    [InlineData(7.99f, 7, 7.9f, 7.99f)]
    [InlineData(.96f, 0, .9f, .96f)]
    [InlineData(1.239f, 1, 1.2f, 1.23f)]
    [InlineData(-1.231f, -2, -1.3f, -1.24f)]
    [InlineData(-.5f, -1, -.5f, -.5f)]
    public void Sets_are_rounded_down(float value, float whole, float tenths, float hundredths)
    {
        // A single number converts to a set with that value in all fields. Rounding goes towards
        // minus infinity, not zero: -1.231 becomes -2, -1.3 and -1.24.
        Assert.Equal([whole, whole, whole, whole, whole], ((PrimaryAttr)value).ToInt().ToList());
        Assert.Equal((tenths, hundredths), (((PrimaryAttr)value).ToFloat().Life, ((PrimaryAttr)value).ToFloat2().AttackRate));
        Assert.Equal((whole, tenths, hundredths), (((ExtraBuff)value).ToInt().Critical, ((ExtraBuff)value).ToFloat().Hit, ((ExtraBuff)value).ToFloat2().DeDamage));
    }

    [Fact]
    public void Equipment_gives_what_its_value_list_names()
    {
        // The x after the bar would not parse as a number, so the row also shows that only the
        // text before the bar is used.
        var level = Level("insert into Level values (7, '10', '20|x', '30', '4', '5', '6', '11', '7', '8', '9', '10')");
        float Part(float quality, float part, float factor) => quality * 1.1f * part * factor;

        // The whole part of a value names the attribute and the fraction its quality; no fraction
        // means full quality. So 1.25 gives Life .25 * 1.1 * .5 * 10 = 1.375. Of 3 and 3.5 the
        // later one replaces the former, and 4.2, .7 and -1.25 name nothing here.
        var primary = new PrimaryAttr([3, 3.5f, 1.25f, 2, 4.2f, .7f, -1.25f], 1.1f, Hat, level);
        Assert.Equal([Part(.25f, .5f, 10), Part(.5f, 3, 30), Part(1, 2, 20), 0, 0], primary.ToList());

        // Computed as a float difference because 5.1f - 5 is not exactly .1f, and the lists are
        // compared without tolerance.
        var quality = 5.1f - 5;
        // Numbers 4 to 6 name the first three fields and 7 to 10 the last four; Vampirism, fourth
        // in the list, has number 11. The table holds the same numbers as factors, so a mix-up
        // would show.
        var extra = new ExtraBuff([4.25f, 5.1f, 6, 7.5f, 8, 9, 10, 11, 2.5f, 12], 1.1f, Hat, level);
        Assert.Equal([Part(.25f, 4, 4), Part(quality, 4, 5), Part(1, 4, 6), Part(1, 4, 11), Part(.5f, 4, 7), Part(1, 4, 8), Part(1, 4, 9), Part(1, 4, 10)], extra.ToList());
        // None of these values names an extra attribute, so neither the missing equipment type nor
        // the missing level is touched.
        Assert.Equal(new float[8], new ExtraBuff([1, 2.5f, 12], 1, null!, null!).ToList());
    }

    [Fact]
    public void Table_rows_hold_numbers_as_texts()
    {
        var level = Level();
        Assert.Equal((7, 1.5f, 0), (level.Level, level.Attack, level.Life));
        // Null reads as 0, but an empty text is an error.
        Assert.Throws<FormatException>(() => Level("insert into Level (Level, Hit) values (7, '')"));

        // Armor stands before Life to show that columns are found by name. The absent speed
        // columns and the null Life read as 0.
        using var database = new SmallDatabase("create table Gem (Armor text, Life text, Attack text, Critical text, CriticalLv text, DeCritical text, " +
            "Vampirism text, DeArmor text, Hit text, Dodge text, DeDamage text); insert into Gem values ('2.5', null, '3|4', '1', '2', '3', '4', '5', '6', '7', '8')");
        var reader = database.Access.ReadFullTable("Gem");
        reader.Read();
        Assert.Equal([0, 2.5f, 3, 0, 0], new PrimaryAttr(reader).ToList());
        Assert.Equal(Eight.ToList(), new ExtraBuff(reader).ToList());
    }

    [Fact]
    public void Ratios_raise_the_attributes_that_are_there()
    {
        PrimaryAttr Raised(params List<float>? ratios)
        {
            PrimaryAttr set = 100;
            set.FloatPositiveAttr(ratios);
            return set;
        }
        Assert.Equal([110, 120, 100, 100, 100], Raised(.1f, .2f).ToList());
        Assert.Equal([101, 102, 104, 106, 107], Raised(.01f, .02f, .03f, .04f, .05f, .06f, .07f).ToInt().ToList());
        Assert.Equal([100, 100, 100, 100, 100], Raised(null).ToList());

        // Ratios go only to positive fields, and Dodge is served before Hit, unlike in ToList: 20
        // * 1.5 = 30 and 10 * 1.1 = 11. The negative Critical neither changes nor uses up a ratio.
        var buff = new ExtraBuff { Hit = 10, Dodge = 20, Critical = -1 };
        buff.FloatPositiveAttr([.5f, .1f]);
        Assert.Equal((30, 11, -1), (buff.Dodge, buff.Hit, buff.Critical));
        // The sets are structs, so this copies, and raising buff leaves the shared Eight as it
        // was.
        buff = Eight;
        buff.FloatPositiveAttr([1]);
        Assert.Equal([2, 2, 3, 4, 5, 6, 7, 8], buff.ToList());
    }

    /// <summary>
    /// Pairs each produced text with the expected one. A field that is zero in all the sets given
    /// is left out. In comparisons a greater value takes the first colour, an equal or smaller one
    /// the second. Colour parts are clamped to 0 to 1 and cut to whole bytes: .5 gives 7F, 2 gives
    /// FF.
    /// </summary>
    public static TheoryData<string, string> Texts()
    {
        // The places take the name, the value and the addition with its sign.
        const string format = "{0}{1}{2};";
        // Display rounds to the nearest whole, unlike ToInt: 1234.5 shows as 1235 and 1.2 as 1.
        var few = new PrimaryAttr { Life = 1234.5f, Armor = 10, AttackRate = 1.2f };
        var attack = new PrimaryAttr { Attack = 12.25f };
        var buff = new ExtraBuff { Critical = 15, Dodge = 8.6f };
        return new()
        {
            { few.ToString(), "生命： 1235\n护甲： 10\n攻速： 1\n" },
            { default(PrimaryAttr).ToString() + default(ExtraBuff), "" },
            { attack.ToString1("{0}{1}") + attack.ToString("{0}{1}"), "攻击：12.3\n攻击：12\n" },
            { PrimaryAttr.ToString(format, attack, new() { Life = 12, Armor = .3f, MoveSpeed = .005f }), "生命：0+12;\n护甲：0+0;\n攻击：12;\n速度：0;\n" },
            { PrimaryAttr.ToString(format, new() { Life = -.3f, Armor = -2 }, 1), "生命：0+1;\n护甲：-2+1;\n攻击：0+1;\n速度：0+1;\n攻速：0+1;\n" },
            { PrimaryAttr.ToStringSimple(format, Five) + PrimaryAttr.ToStringSimple("{1}{2}", 0, Five), "生命：1;\n护甲：2;\n攻击：3;\n0+1\n0+2\n0+3\n" },
            {
                attack.ToStringWithColor(new(1, .5f, 2), new(0, -1, .999f, 0)),
                "<color=\"#FF7FFF\">攻击：</color> <color=\"#0000FE\">12</color>\n"
            },
            {
                few.ToStringWithCompare("{0}{1}", new() { Life = 1, Armor = 10, Attack = 5, AttackRate = 2 }, Color.White, Color.Black),
                "生命：<color=\"#FFFFFF\">1235</color>\n护甲：<color=\"#000000\">10</color>\n攻速：<color=\"#000000\">1</color>\n"
            },
            { PrimaryAttr.ToStringWithRange("{0}{1}-{2}", 0, new() { Attack = 5 }), "攻击：0-5\n" },

            { buff.ToString(), "暴击：+15\n闪避：+9\n" },
            { new ExtraBuff { DeArmor = 2.25f, Hit = 2.25f, Vampirism = 3 }.ToString1("{0}{1}"), "吸血：3\n破防：2.3\n命中：2\n" },
            { ExtraBuff.ToString(format, buff, new() { Critical = .005f, Hit = 5 }), "暴击：15;\n命中：+5;\n闪避：9;\n" },
            { ExtraBuff.ToStringWithRange("{0}{1}-{2}", new() { Hit = 3 }, new() { Critical = 5, Hit = .005f }), "暴击：-5\n命中：3-\n" },
            { buff.ToStringWithCompare("{1}", new() { Critical = 15, Dodge = 1, Hit = 1 }, Color.White, Color.Black), "<color=\"#000000\">15</color>\n<color=\"#FFFFFF\">9</color>\n" },
        };
    }

    [Theory, MemberData(nameof(Texts))]
    public void Screens_show_attributes_line_by_line(string text, string expected) => Assert.Equal(expected, text);
}
