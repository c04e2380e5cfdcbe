/*
 * Checks skill data without a signed-in player: how keywords change attributes, how descriptions
 * are filled with numbers, how level and grade lead to cooldown and effects, and how a table row
 * is read. Most tests build their data with Skill, so that a value grows by 2 for each level above
 * the first. BuffInfo and SkillInfo put a level on top of that data. Faults in rows do not throw;
 * they are reported as errors, which TakeError fetches.
 */
using GameClient;

namespace Tests;

public sealed class SkillTests : ClientTest
{
    /// <summary>A skill of one grade; each level adds 2 to all effect parameters.</summary>
    internal static SkillData Skill(string prefab, params float?[] parameters)
    {
        var row = new SkillParam { Rating = 1, Prefab = prefab, CDTime = 10, CDTimeDamping = -.5f, Earnings = 1.5f };
        row.EffectParams_a.AddRange(parameters);
        row.EffectParams_b.AddRange(parameters.Select(_ => (float?)2));
        var skill = new SkillData(1);
        skill.AddSkillParam(row);
        return skill;
    }

    /// <summary>
    /// Everything starts at 50, so a flat 50 shows as 100 and 50 percent as 75. The five primary
    /// values come first, then the eight extra ones.
    /// </summary>
    static string Apply(BuffInfo buff)
    {
        PrimaryAttr attr = 50;
        ExtraBuff extra = 50;
        buff.ApplySkillAttr(ref attr, ref extra);
        return string.Join(' ', [.. attr.ToList(), .. extra.ToList()]);
    }

    /// <summary>
    /// Each keyword works on the result of the one before: AddLife and then AddLifePct give (50 +
    /// 50) * 1.5 = 150, where the other order would give 125. Case matters, and unknown or empty
    /// words change nothing.
    /// </summary>
    [Theory] // Life, armour, attack, speed, attack rate; then the eight others.
    [InlineData("AddAttr", "75 75 75 50 50 50 50 50 50 50 50 50 50")]
    [InlineData("AddLife", "100 50 50 50 50 50 50 50 50 50 50 50 50")]
    [InlineData("AddPArmor", "50 100 50 50 50 50 50 50 50 50 50 50 50")]
    [InlineData("AddArmorPct|AddAttack", "50 75 100 50 50 50 50 50 50 50 50 50 50")]
    [InlineData("AddMoveSpeed|AddAttackRate", "50 50 50 75 75 50 50 50 50 50 50 50 50")]
    [InlineData("AddCriticalPct|AddCriticalLvPct|AddDeCritical", "50 50 50 50 50 75 75 100 50 50 50 50 50")]
    [InlineData("AddPVampirism|AddDeArmorPct|AddHit", "50 50 50 50 50 50 50 50 100 75 100 50 50")]
    [InlineData("AddDodge|AddDeDamagePct", "50 50 50 50 50 50 50 50 50 50 50 100 75")]
    [InlineData("AddLife|AddLifePct", "150 50 50 50 50 50 50 50 50 50 50 50 50")]
    [InlineData("addlife|800101|", "50 50 50 50 50 50 50 50 50 50 50 50 50")]
    public void Keywords_change_attributes_one_after_the_other(string keywords, string expected) =>
        Assert.Equal(expected, Apply(new(Skill(keywords, 50, 50, 50))));

    [Fact]
    public void A_keyword_takes_the_parameter_of_its_place()
    {
        // AddHit stands second and takes the 7, although the first word is unknown. AddLife stands
        // third, where there is no parameter, and does nothing.
        Assert.Equal("50 50 50 50 50 50 50 50 50 50 57 50 50", Apply(new(Skill("Nothing|AddHit|AddLife", 1, 7))));
        // At level 3 the value has grown twice: 5 + 2 * 2 = 9.
        Assert.Equal("59 50 50 50 50 50 50 50 50 50 50 50 50", Apply(new(Skill("AddLife", 5), 3)));
        Assert.Equal(0, new BuffInfo(Skill(""), -3).Level);
        var battle = Skill("AddLife", 5);
        // A skill marked as a game skill changes no attributes here, even with a keyword that is
        // known.
        battle.GetSkillParam(1)!.IsGameSkill = true;
        Assert.Equal("50 50 50 50 50 50 50 50 50 50 50 50 50", Apply(new(battle)));
    }

    [Fact]
    public void Descriptions_hold_the_numbers()
    {
        var skill = Skill("", 12.5f, 1.333f, null, 4, 5, 6, 7, 8, 9, 10);
        skill.GetSkillParam(1)!.Description = "$1% $2 $3 $10";
        // Numbers are cut to two decimals and null is written as 0. $10 must be read as the tenth
        // parameter, not as $1 followed by a 0.
        Assert.Equal("12.5% 1.33 0 10", skill.GetDescription(1));
        Assert.Equal("14.5% 3.33 0 12", new BuffInfo(skill, 2).GetDescription());
        Assert.Equal("", skill.GetDescription(2));

        var strike = Skill("", 20);
        strike.AddSkillParam(new() { Rating = 2, Description = "$0% $1", EffectParams_a = { 40 }, EffectParams_b = { 2 } });
        // $0 is the earnings times 100 plus the first parameter. The bare data puts the first
        // grade's 20 into the text of grade 2: 1.5 * 120 = 180.
        Assert.Equal("180% 20", strike.GetDescription(2));
        // SkillInfo uses grade 2's own 40 and adds 2 for the level ahead: 1.5 * 142 = 213.
        Assert.Equal("213% 42", new SkillInfo(null, strike, 0).GetDescription(2, levelsAhead: 1));
    }

    [Fact]
    public void Effects_follow_the_level_that_was_set_and_cooldowns_the_one_that_was_paid()
    {
        var skill = new SkillInfo(null, Skill("", 10, null), 0, 5);
        // The level from the constructor already shortens the cooldown, 10 - 4 * .5 = 8, but the
        // effect stays at 10 until Level is set.
        Assert.Equal((5, 8, 10, null), (skill.Level, skill.CDTime, skill.GetEffectParam(0), skill.GetEffectParam(1)));
        skill.Level = 5;
        Assert.Equal((5, 18), (skill.Level, skill.GetEffectParam(0)));
        // These lists hold additions to the data, not replacements: 10 + 5 + 4 * (2 + 1) = 27. A
        // parameter that is null counts as 0 once something is added: 4 + 4 * 2 = 12.
        skill.EffectParams_a[0] = 5;
        skill.EffectParams_b[0] = 1;
        skill.EffectParams_a[1] = 4;
        Assert.Equal((27, 12, null), (skill.GetEffectParam(0), skill.GetEffectParam(1), skill.GetEffectParam(2)));
        // Clears the additions, so the effect falls back to 18.
        skill.CalcBaseAttr();
        Assert.Equal((18, 1.5f), (skill.GetEffectParam(0), skill.AttackEarnings));
        Assert.True(skill.Unlocked && skill.IsMaxLevel && skill.IsMaxRating);
        skill.Rating = 2;
        Assert.Null(skill.GetEffectParam(0));
    }

    /// <summary>
    /// An underscore parts the parameters and a bar parts value and growth; the empty piece between
    /// two underscores keeps its place as null. Three numbers for the cooldown give -1 and an
    /// error. A lone 7 is kept as a value but reported, while 7 with a bar and no growth is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData("8", "10|2__5|0.5", 8, 0, "10 - 5", "2 - 0.5", null)]
    [InlineData("8|-0.5", "", 8, -.5f, "-", "-", null)]
    [InlineData("1|2|3", "7|", -1, 0, "7", "-", "技能参数个数错误：斩")]
    [InlineData("1", "7", 1, 0, "7", "-", "SkillParam incorrect! Param=7")]
    public void Rows_hold_lists_of_numbers(string cooldown, string effects, float time, float damping, string first, string growth, string? error)
    {
        using var database = new SmallDatabase($"""
            CREATE TABLE HeroSkill (ID int, Name text, Rating int, Icon int, Description text, CDTime text, Initiative bool, IsGameSkill bool,
                IsShowInGame bool, Prefab text, Earnings float, EffectParam text, UnlockNeedRating int, UnlockNeedGold int, MaxLevel int,
                UpgradeGoldCost text, UpRatingNeedItem int, UpRatingNeedAmount int);
            INSERT INTO HeroSkill VALUES (101, '斩', 2, NULL, NULL, '{cooldown}', 1, 1, 1, 'cut', 1.5, '{effects}', 0, 0, 30, '100|40', 0, 0);
            """);
        var reader = database.Access.ReadFullTable("HeroSkill");
        Assert.True(reader.Read());
        var skill = new SkillData(reader);
        Assert.Equal((time, damping), (skill.CDTime, skill.CDTimeDamping));
        Assert.Equal((first, growth), (Text(skill.EffectParams_a), Text(skill.EffectParams_b)));
        Assert.Equal((1, 2, 100, 40), (skill.MinRating, skill.MaxRating, skill.GetSkillParam(2)!.UpgradeGoldCost_a, skill.GetSkillParam(2)!.UpgradeGoldCost_b));
        if (error != null)
            Assert.Equal(error, TakeError());
        // The same row is read again, so its own error comes up a second time and must be taken
        // away before the one about the duplicate can be seen.
        skill.AddSkillParam(new(reader));
        if (error != null)
            TakeError();
        Assert.Equal("斩rating 数据重复", TakeError());
    }

    /// <summary>
    /// The invariant culture keeps the decimal point on machines that write a comma. Null shows as
    /// a dash.
    /// </summary>
    static string Text(List<float?> numbers) =>
        string.Join(' ', numbers.Select(number => number?.ToString(System.Globalization.CultureInfo.InvariantCulture) ?? "-"));
}
