/*
 * Builds heroes from the game tables, JSON or the login and checks the numbers that follow from
 * them. BaseAttr and PlusAttr make up TotalAttr, and what a team lends goes on top in FightAttr
 * and FightBuff alone. Heroes made by the Hero helper are not added to the player's own, so tests
 * can alter them freely. After a change by hand, CalcProperty or CalcBattlePoint has to run before
 * the results are read, just as CheckNotify has to run before a mark is.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class HeroTests : SignedInTest
{
    static HeroInfo Hero(int kind, int level = 1, int rank = 1, int rating = 0) =>
        new(Client.Hero.GetHeroDataBy(kind)!.ID, rank, rating, level, 0, 0, 0, 1, null);

    static BuffInfo Buff(string keywords, params float?[] amounts) => new(SkillTests.Skill(keywords, amounts));

    [Fact]
    public void Level_stars_and_rating_make_the_attributes()
    {
        // Attack, life and armour, and the battle power that follows from them.
        (int Kind, int Level, int Rank, int Rating, string Expected)[] cases =
        [
            (8008, 1, 3, 0, "70 1321 55: 411"),
            (8018, 10, 3, 1, "200 3054 120: 1076"),
            (8012, 30, 4, 3, "554 8288 325: 2959"),
            (8039, 60, 5, 6, "1005 21104 862: 6195"),
            (8016, 100, 7, 9, "1341 59451 3060: 12655"),
            (8008, 1, 1, 0, "70 1321 55: 411"), // A hero never has fewer than its initial stars.
        ];
        foreach (var (kind, level, rank, rating, expected) in cases)
        {
            var hero = Hero(kind, level, rank, rating);
            // Talents would add to the attributes, so they are cleared and the properties reckoned
            // anew, which leaves kind, level, stars and rating to decide.
            hero.Talents.Clear();
            hero.CalcProperty();
            Assert.Equal(expected, $"{hero.TotalAttr.Attack} {hero.TotalAttr.Life} {hero.TotalAttr.Armor}: {hero.BattlePoint}");
            Assert.Equal((hero.TotalAttr, hero.TotalBuff), (hero.FightAttr, hero.FightBuff));
        }
        var (enemy, great) = (Hero(9023, 30, 2, 2), Hero(9001, 10, 1));
        Assert.Equal((230, 10477, 420), (enemy.FightAttr.Attack, enemy.FightAttr.Life, enemy.FightAttr.Armor));
        Assert.Equal((133, 14521, 133), (great.FightAttr.Attack, great.FightAttr.Life, great.FightAttr.Armor));
        Assert.True(enemy.Skills[0].Unlocked);
        Assert.Equal((21, 13), (enemy.KillGoldReward, Hero(8008, 9, 3, 2).KillGoldReward));
    }

    [Fact]
    public void Battle_power_counts_attributes_and_unlocked_skills()
    {
        var hero = Hero(8008);
        hero.Talents.Clear();
        hero.TotalBuff = 0;
        hero.TotalAttr = new() { Life = 1000, Armor = 100, Attack = 200, MoveSpeed = 9, AttackRate = 9 };
        hero.CalcBattlePoint();
        Assert.Equal(815, hero.BattlePoint);
        // Skills from index 3 on are locked but stand at level 9, so counting a locked one would
        // overshoot. The unlocked ones and the buff of 1 together add 30 + 4.
        foreach (var skill in hero.Skills)
            (skill.unlocked, skill.BaseLevel) = (skill.Index < 3, skill.Index < 3 ? 2 : 9);
        hero.TotalBuff = 1;
        hero.CalcBattlePoint();
        Assert.Equal(815 + 30 + 4, hero.BattlePoint);
    }

    [Fact]
    public void Skills_do_more_with_their_level_where_the_tables_are_made_for_that()
    {
        var (learnt, beginner) = (Damage(9), Damage(1));
        Assert.True(learnt > beginner);
        // Without this table entry the level has no effect, and level 9 does as much as level 1.
        // Damage builds a new hero for each call, so the removal takes hold.
        Client.System.miscDict.Remove("Hero.SkillLevelEffect");
        Assert.Equal(beginner, Damage(9));

        static float? Damage(int level)
        {
            var hero = Hero(8008);
            hero.Skills[0].BaseLevel = level;
            hero.CalcProperty();
            return hero.Skills[0].GetEffectParam(0);
        }
    }

    [Fact]
    public void What_a_team_lends_counts_in_its_fights_alone()
    {
        var hero = Hero(8008);
        var (total, power) = (hero.TotalAttr, hero.BattlePoint);
        // Life of 1321 plus 10 % is 1453.1, cut to 1453. The buff made from NullSkill adds
        // nothing.
        hero.LoadBuffs([Buff("AddLifePct|AddHit", 10, 30), new(Client.Skill.NullSkill)]);
        hero.LoadComboSkills([new(2), new(1)]); // Only the first combo includes this hero.
        Assert.Equal((total, power, 0), (hero.TotalAttr, hero.BattlePoint, hero.TotalBuff.Hit));
        Assert.Equal((1453, 30), (hero.FightAttr.Life, hero.FightBuff.Hit));
        Assert.True(hero.FightAttr.Attack > total.Attack);
        // Passing null takes back what was lent, and the fight values must return exactly to the
        // hero's own.
        hero.LoadBuffs(null);
        hero.LoadComboSkills(null);
        Assert.Equal(total, hero.FightAttr);
    }

    [Fact]
    public void The_special_skill_adds_to_what_the_hero_is_by_itself_and_own_combos_raise_what_it_adds()
    {
        var hero = new HeroInfo("""{"ID":8001002,"Rank":4,"Rating":0,"Level":10,"SpecSkill":5}""");
        var (own, added) = (hero.BaseAttr, hero.PlusAttr);
        // SpecSkill 5 adds a tenth of the hero's own life, and the total is the sum of both,
        // rounded down.
        Assert.Equal((own * .1f).Life, added.Life, .01f);
        Assert.Equal(MathF.Floor(own.Life + added.Life), hero.TotalAttr.Life);
        hero.LoadOwnComboSkills([new(1), new(3)]); // Only the first combo includes this hero.
        Assert.Equal((own, added.Life), (hero.BaseAttr, hero.PlusAttr.Life));
        // The combo raises the added attack by 5.5 % and leaves the base attributes and the added
        // life as they were.
        Assert.Equal(added.Attack * 1.055f, hero.PlusAttr.Attack, .01f);
    }

    [Fact]
    public void The_heroes_of_the_player_come_with_the_login()
    {
        Assert.Equal(22, Client.Me.MyHerosCount);
        var lead = Client.Me.GetMyHero(8001001)!;
        Assert.Equal((62, 5, 6, "顾晓舟"), (lead.Level.Level, lead.Rank.Rank, lead.Rating.Rating, lead.Data.NameColored));
        Assert.All(lead.Skills, skill => Assert.True(skill.Unlocked && skill.Level > 0));
        Assert.Same(lead, Client.Hero[8001001]!.MyInfo);
        Assert.Equal([3, 20], lead.OwnComboSkillInfos!.Select(combo => combo.ComboSkillData.ID));
        Assert.Equal(Account.SkillPoints, Client.Hero.SkillPoint!.NowValue);

        var copy = new HeroInfo(lead.toArray());
        Assert.Equal(lead.toArray().ToString(), copy.toArray().ToString());
        // Reading Data reports the missing hero, and TakeError, evaluated after it in the tuple,
        // collects that message.
        Assert.Equal("Can not find hero with ID: 7", (new HeroInfo(7, 1, 0, 1, 0, 0, 0, 1, null).Data, TakeError()).Item2);
        // An object with nothing but an id is rejected with an exception and not filled up with
        // defaults.
        Assert.Throws<JInvalidTypeException>(() => new HeroInfo(new JObject { ["ID"] = 8001001 }));
    }

    [Fact]
    public void Whoever_stands_in_the_tables_can_fight()
    {
        Assert.Null(Client.Hero.GetHeroData(0)); // Nobody looks like a player without a portrait.
        foreach (var data in Client.Hero.GetAllDatas(0, false))
        {
            if (data.ID is > 8900 and < 9000)
                continue; // These characters only appear in dialogue.
            var hero = Hero(data.ID);
            Assert.True(hero.FightAttr is { Life: > 0, Attack: > 0, Armor: > 0 } && data is { MoveSpeed: > 0, AttackRate: > 0, AttackRange: > 0 }, data.Name);
            // A hero has 50 table entries for its kind and any other character one; the product of
            // 50 and the number of heroes further down rests on this.
            Assert.Equal(data.IsHero ? 50 : 1, Client.Hero.GetHeroDatas(data.ID).Count);
            Assert.True(data.Icon.Content.ID > 0 && data.Icon.Frame.ID > 0, data.Name);
        }
        Assert.Equal((7, 9, 100), (Client.Hero.MaxRank, Client.Hero.MaxRating, Client.Hero.MaxLevel));
        Assert.Equal(50 * Client.Hero.GetAllDatas(0, true).Count, Client.Hero.GetAllHeros(0, true).Count);
        Assert.Equal((EthincType.Monster, true), (Client.Hero[8015001]!.Ethnic, Client.Hero[8015001]!.IsGirl));
        Assert.Equal(("无", false), (Client.Hero[9001]!.EthincName, Client.Hero[9001]!.IsHero));
        Assert.Equal(Client.Hero.GetBaseData(8039)!.Story, Client.Item[40139]!.GetDescription());
    }

    [Fact]
    public void Heroes_come_when_there_are_enough_soul_stones()
    {
        var field = Client.Hero.GetHeroField(8044)!;
        Assert.False(field.IsUnlocked);
        // One stone short must not light the mark, and the exact cost must.
        field.SoulStone!.SetAmount(field.SoulStoneCost - 1, null);
        Client.CheckNotify();
        Assert.False(field.NotifyMark);
        field.SoulStone.SetAmount(field.SoulStoneCost, null);
        Client.CheckNotify();
        Assert.True(field.NotifyMark && Client.Hero.NotifyMark);
        var shown = 0;
        // The number tells three outcomes apart: 0 for no answer, -1 for a refusal and 8044 for
        // the hero.
        field.Call((success, rewards) => shown = success ? rewards![0].Data.ID : -1);
        Answer("""[0,[{"ID":8044001,"Rank":2,"Rating":0,"Level":1},0]]""");
        Client.CheckNotify();
        Assert.Equal((8044, true, false), (shown, field.IsUnlocked, (bool)field.NotifyMark));
    }

    [Theory]
    [InlineData(1, 8016, 8008, 110)]
    [InlineData(1, 8008, 8008, 100)]
    [InlineData(2, 8008, 8016, 150)]
    [InlineData(3, 8008, 8012, 90)]
    [InlineData(4, 8016, 8001, 50)]
    [InlineData(4, 8016, 8012, 100)]
    public void Some_effects_work_between_certain_heroes(int effect, int target, int attacker, float expected)
    {
        // Starts at 100 so that the expected value reads as a percentage: 110 is a tenth more, 50
        // is half. The cases name the target first, while EffectDamage takes the attacker first.
        var damage = 100f;
        ((DamageEffect)Client.Skill.GetSpecialEffect(effect)!).EffectDamage(ref damage, Hero(attacker), Hero(target));
        Assert.Equal(expected, damage);
    }
}
