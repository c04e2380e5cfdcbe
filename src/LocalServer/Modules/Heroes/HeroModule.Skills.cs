/*
 * Unlocks, levels and upgrades hero skills, and sells the skill points that levelling uses. The
 * requests for a single skill begin with SkillOf, which checks the client's index and id and
 * returns the hero, a HeroSkill over the stored entry and the table row for its grade. Changes to
 * that state therefore reach the skills sent back. The special skill has its own grade on the hero
 * and depends on the levels of the first skills.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Returns [gold, its start, the hero's skills].</summary>
    public object?[] UnlockSkill(int hero, int index, int skill)
    {
        var (owner, state, row) = SkillOf(hero, index, skill);
        if (state.Unlocked)
            Fail(Code.AtLimit);
        if (owner["Rating"].Int() < row.Int("UnlockNeedRating"))
            Fail(Code.NotYet);
        Pay(ItemKind.Gold, row.Int("UnlockNeedGold"));
        state.Unlocked = true;
        return [.. Me.Gold.Now, owner["Skill"]];
    }

    /// <summary>Returns [level, gold, its start, skill points, their start].</summary>
    public object?[] UpgradeSkill(int hero, int index, int skill)
    {
        var (owner, state, row) = SkillOf(hero, index, skill);
        if (!state.Unlocked)
            Fail(Code.NotYet);
        // The lower cap wins: a level 30 hero with a MaxLevel of 20 stops at 20.
        if (state.Level >= Math.Min(owner["Level"].Int(), row.Int("MaxLevel")))
            Fail(Code.AtLimit);
        if (Me.SkillPoint.Value < 1)
            Fail(Code.NotEnough);
        // Holds a base price and a rise per level: "100|50" makes the step from level 3 cost 100 +
        // 50 * 2 = 200.
        var cost = Array.ConvertAll(row.Text("UpgradeGoldCost").Split('|'), int.Parse);
        Pay(ItemKind.Gold, cost[0] + cost[1] * (state.Level - 1));
        Me.SkillPoint.Add(-1);
        state.Level++;
        return [state.Level, .. Me.Gold.Now, .. Me.SkillPoint.Now];
    }

    /// <summary>Returns [what is left of the item that was spent, the hero's skills].</summary>
    public object?[] UpRatingSkill(int hero, int index, int skill)
    {
        var (owner, state, row) = SkillOf(hero, index, skill);
        // A grade without a row for its successor is the top one.
        if (SkillRow(skill, state.Grade + 1) is null)
            Fail(Code.AtLimit);
        // The skill must have reached the level cap of its present grade; its level stays as it is
        // when the grade rises.
        if (!state.Unlocked || state.Level < row.Int("MaxLevel"))
            Fail(Code.NotYet);
        var item = row.Int("UpRatingNeedItem");
        Pay(item, row.Int("UpRatingNeedAmount"));
        state.Grade++;
        return [Amount(item), owner["Skill"]];
    }

    /// <summary>Returns [grade, changes].</summary>
    public object?[] UpgradeSpecialSkill(int hero)
    {
        const int countedSkills = 3;
        var owner = Me.Hero(hero);
        var grades = Tables["HeroSpecialSkill"];
        var grade = owner["SpecSkill"].Int();
        if (grades.Find(grade + 1) is null)
            Fail(Code.AtLimit);
        var row = grades.Find(grade)!;
        // Positions count from 0 but columns from 1, so the first skill is held against
        // Skill1_Level.
        foreach (var (index, skill) in owner.List("Skill").Take(countedSkills).Index())
            if (new HeroSkill(skill!.AsArray()).Level < row.Int($"Skill{index + 1}_Level"))
                Fail(Code.NotYet);
        foreach (var (item, amount) in row.Pairs("Item"))
            Pay(item, amount);
        return [owner.Count("SpecSkill"), Changes()];
    }

    /// <summary>The price doubles after some purchases of a day. Returns [purchases today, gems, skill points, their start].</summary>
    public object?[] BuySkillPoint()
    {
        const string bought = "Hero_BuySkillPoint";
        var amount = (long)Tables.Misc("Hero.SpRechargeAmount");
        // A purchase that would pass the maximum is refused whole, not cut down: with 10 points a
        // purchase and a maximum of 50, a holder of 41 gets none.
        if (Me.SkillPoint.Value + amount > Me.Vip.Int("SkillPointMax"))
            Fail(Code.AtLimit);
        // Integer division makes the steps: if the divisor is 2, purchases one and two cost the
        // base price, three and four twice that, five and six four times. The day's count must be
        // read here, before Count raises it below.
        var doublings = Me.Today[bought].Long() / (long)Tables.Misc("Hero.SpRechargeGemCost_b");
        Pay(ItemKind.Gem, Tables.Misc("Hero.SpRechargeGemCost_a") * Math.Pow(2, doublings));
        Me.SkillPoint.Add(amount);
        return [Me.Today.Count(bought), Amount(ItemKind.Gem), .. Me.SkillPoint.Now];
    }

    (JsonObject Owner, HeroSkill State, Row Row) SkillOf(int hero, int index, int skill)
    {
        var owner = Me.Hero(hero);
        // Index and id must agree, so a request that names the wrong position can't change another
        // skill.
        if (index < 0 || owner["Skill"].At(index) is not JsonArray entry || entry[0].Int() != skill)
            throw new Refusal(Code.BadRequest, $"no skill {skill} at {index}");
        var state = new HeroSkill(entry);
        return (owner, state, SkillRow(skill, state.Grade)!);
    }

    /// <summary>
    /// Rows of one skill share an ID and differ in Rating, so both are needed to find one.
    /// </summary>
    Row? SkillRow(int skill, int grade) => Tables["HeroSkill"].FirstOrDefault(row => row.ID == skill && row.Int("Rating") == grade);
}
