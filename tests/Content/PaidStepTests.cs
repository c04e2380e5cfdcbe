/*
 * Checks that steps which cost something change something, and that texts state the numbers that
 * hold. Some tests compare rows or texts of the built tables. The test of hero growth has Worth
 * make a hero with the server's code for each step, reads it with the client's HeroInfo and
 * compares the resulting figures with those of the step before. The test of skills does the same
 * with their descriptions.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using GameClient;
using Server;
using Server.Game;

namespace Tests;

/// <summary>Each step that costs something is worth something.</summary>
public sealed class PaidStepTests : SignedInTest
{
    /// <summary>
    /// The kind of hero that Worth makes. The hero's own ID is this times 1000 plus 1, here
    /// 8014001.
    /// </summary>
    const int Reader = 8014;

    readonly Tables tables = new(new(BuiltContent.Folder));

    [Theory]
    [InlineData("AdmireStar", "ChestNum")]
    [InlineData("FateTree", "GridAmount")]
    [InlineData("GuildLevel", "MemberLimit")]
    [InlineData("Officer", "Buff")]
    [InlineData("PracticePond", "AddExp")]
    [InlineData("Stamp", "Buff")]
    [InlineData("VIP", "Description")]
    public void Every_row_of_a_ladder_gives_something_else(string table, string gift)
    {
        var gifts = tables[table].Select(row => row.Text(gift)).ToList();
        // Distinct keeps the first of equal values, so the lists differ as soon as a value comes
        // twice, even in rows far apart.
        Assert.Equal(gifts, gifts.Distinct());
    }

    [Fact]
    public void Gems_give_what_their_texts_say()
    {
        foreach (var gem in tables["Gem"])
        {
            // "攻击+120" gives the name "攻击" and the value 120. A text without exactly one plus sign
            // gives no name and 0. Any name other than the three below is looked up as Critical.
            var (name, value) = gem.Text("Desc").Split('+') is [var first, var second] ? (first, int.Parse(second)) : default;
            var kind = name switch { "攻击" => "Attack", "生命" => "Life", "护甲" => "Armor", _ => "Critical" };
            Assert.Equal(value, gem.Number(kind));
            Assert.Contains($"{name}提高{value}点", tables["Item"].Find(gem.Int("ItemID"))!.Text("Description"));
        }
    }

    /// <summary>
    /// The growth is either a case that Worth knows or the name of a field in the hero's JSON, and
    /// the two numbers are its first and last step.
    /// </summary>
    [Theory]
    [InlineData("Level", 1, 100)]
    [InlineData("Rank", 2, 7)]
    [InlineData("Rating", 0, 9)]
    [InlineData("TalentLevel", 0, 5)]
    [InlineData("Talents", 0, 24)]
    [InlineData("Meridian", 0, 27)]
    [InlineData("MantraBuffs", 0, 18)]
    [InlineData("MantraLevel", 1, 11)]
    [InlineData("SpecSkill", 0, 5)]
    [InlineData("History", 0, 2)]
    [InlineData("Intensify", 0, 13)]
    public void Every_step_of_a_hero_changes_an_attribute_or_a_skill(string growth, int first, int last)
    {
        // The first step is only the starting point. Rank from 2 to 7 makes five comparisons, for
        // the steps 3 to 7, each with the one just before, so an idle step is found even if later
        // ones change something.
        List<int> idle = [];
        var before = Worth(growth, first);
        for (var step = first + 1; step <= last; step++)
        {
            var now = Worth(growth, step);
            if (now == before)
                idle.Add(step);
            before = now;
        }
        Assert.Empty(idle);
    }

    /// <summary>Two levels may be needed to change a small number.</summary>
    [Fact]
    public void Levels_and_grades_of_a_skill_change_its_text()
    {
        List<string> idle = [];
        foreach (var skill in Client.Hero.GetAllHeros(0, true).SelectMany(hero => hero.Data.Skills).Distinct())
        {
            var before = "";
            foreach (var (grade, row) in skill.SkillParam)
            {
                // A grade is first read at the level where the grade below it ended, so that
                // nothing but the grade differs from the text before. If grade 1 ends at level 10,
                // grade 2 is read at level 10 as well. The lowest grade has none below it and is
                // read at level 1, against empty text.
                if (AtLevel(skill, grade, skill.SkillParam.GetValueOrDefault(grade - 1)?.MaxLevel ?? 1) == before)
                    idle.Add($"{skill.ID} {skill.Name} grade {grade}");
                // Compares level 3 with 1, 5 with 3 and so on. With a MaxLevel of 10 the last pair
                // is 9 and 7.
                for (var level = 3; level <= row.MaxLevel; level += 2)
                    if (AtLevel(skill, grade, level) == AtLevel(skill, grade, level - 2))
                        idle.Add($"{skill.ID} {skill.Name} {grade}, level {level}");
                before = AtLevel(skill, grade, row.MaxLevel);
            }
        }
        Assert.Empty(idle);
    }

    static string AtLevel(SkillData data, int grade, int level) => new SkillInfo(null, data, 0, level) { Rating = grade, Level = level }.GetDescription();

    [Theory]
    [InlineData("技能点上限(\\d+)点", "SkillPointMax")]
    [InlineData("每天可买活力(\\d+)次", "LimitBuyStamina")]
    [InlineData("每天免费(\\d+)次", "MoneyTreeCount_Free")]
    [InlineData("另可再开(\\d+)次", "MoneyTreeCount_Pay")]
    [InlineData("一次可连战(\\d+)关", "AutoFightLevel")]
    [InlineData("登仙台每天可重来(\\d+)次", "LimitResetConquest")]
    [InlineData("每月可补签(\\d+)次", "RemedyCount")]
    public void Each_VIP_level_gives_what_its_text_says(string promise, string gift)
    {
        // Where the promise is not found, the group is empty text, so a description without it
        // fails against any number in the table.
        foreach (var level in tables["VIP"])
            Assert.Equal(level.Text(gift), Regex.Match(level.Text("Description"), promise).Groups[1].Value);
    }

    /// <param name="level">The level of each buff, by its place among those of all mantras.</param>
    JsonObject MantrasWith(Func<int, int> level)
    {
        var mantras = new JsonObject();
        var buffs = 0;
        foreach (var mantra in tables["Mantra"])
        {
            var levels = new JsonObject();
            // The count runs on from one mantra to the next: if the first has three buffs, those
            // of the second start at 3. That lets a caller raise just the first few buffs of them
            // all.
            foreach (var buff in mantra.Text("Buffs").Split('|'))
                levels[buff] = level(buffs++);
            mantras[mantra.Key] = new JsonObject { ["ID"] = mantra.ID, ["Level"] = 11, ["Exp"] = 0, ["Buff"] = levels };
        }
        return mantras;
    }

    /// <summary>Attack rate and speed are left out, because fights go by those of the hero's kind.</summary>
    string Worth(string growth, int step)
    {
        // The hero is made anew with the same arguments on each call, so that two results differ
        // only through the step.
        var json = Heroes.Make(tables, Reader * 1000 + 1, rank: 5, rating: 5, level: 60);
        json["Equip"] = Equipment.Set(tables, 51, _ => 4, new(1));
        switch (growth)
        {
            case "TalentLevel":
                json["Talent"]![0]!["Level"] = step;
                break;
            case "Talents":
                json["Talent"] = new JsonArray([.. tables["HeroTalent"].Take(step)
                    .Select(talent => new JsonObject { ["TalentID"] = talent.ID, ["Level"] = 1, ["Rating"] = 0 })]);
                break;
            case "Meridian":
                // Nine steps make a rank: step 8 is rank 1 with level 8, step 9 is rank 2 with
                // level 0, and step 27 is rank 4 with level 0.
                json["Meridian"] = new JsonObject { ["MeridianRank"] = 1 + step / 9, ["Level"] = step % 9, ["StoneCount"] = 0 };
                break;
            case "MantraBuffs":
                // Raises the first buffs to level 1, as many as the step says, and leaves the
                // others at 0, so each step adds one buff.
                json["Mantra"] = MantrasWith(buff => buff < step ? 1 : 0);
                break;
            case "MantraLevel":
                json["Mantra"] = MantrasWith(_ => step);
                break;
            case "History":
                json["History"] = new JsonArray([.. Enumerable.Repeat(0, step).Select(_ => JsonValue.Create(true))]);
                break;
            case "Intensify":
                json["Equip"]![0]!["IntensifyLevel"] = step;
                break;
            default:
                // Level, Rank, Rating and SpecSkill come here, as plain numbers in the hero's
                // JSON.
                json[growth] = step;
                break;
        }
        var hero = new HeroInfo(json.ToJsonString());
        var (attr, buff) = (hero.TotalAttr, hero.TotalBuff);
        // All figures go into one text, so that a single comparison notices a change in any of
        // them. What is not listed here counts as no change.
        return string.Join(' ', attr.Life, attr.Attack, attr.Armor, buff.Critical, buff.CriticalLv, buff.DeCritical, buff.Vampirism, buff.DeArmor,
            buff.Hit, buff.Dodge, buff.DeDamage, string.Join(' ', hero.Skills.Select(skill => $"{skill.Level} {skill.CDTime}")));
    }
}
