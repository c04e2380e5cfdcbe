/*
 * Builds the JSON object of a new hero and adds experience to an existing one. Make finds the
 * hero's kind from its id and takes the starting values from the tables; AddExp changes only Exp
 * and Level. Both read the level table alike: a level starts at the Exp of the row before it.
 */
namespace Server.Game;

/// <summary>Creates heroes in their wire format.</summary>
static class Heroes
{
    public const int Slots = 6;

    /// <summary>The row of HeroData to which a player's hero belongs: ids count the copies of a kind from kind × 1000 + 1.</summary>
    public static int KindOf(int hero) => hero / 1000;

    /// <param name="id">kind × 1000 + number</param>
    public static JsonObject Make(Tables tables, int id, int? rank = null, int rating = 0, int level = 1, int skillLevel = 1, int skillGrade = 1)
    {
        var row = tables["HeroData"].Find(KindOf(id))!;
        var skills = new JsonArray();
        for (var i = 1; i <= 6; i++)
        {
            if (row.Int($"Skill{i}_ID") is not (> 0 and var skill))
                continue;
            var grades = tables["HeroSkill"].Where(grade => grade.ID == skill && grade.Int("Rating") <= skillGrade).ToList();
            // At rating 0 a skill is unlocked only if its first row costs no gold; from rating 1
            // on, the cost no longer matters.
            var unlocked = grades.Count > 0 && grades[0].Int("UnlockNeedRating") <= rating && (rating > 0 || grades[0].Int("UnlockNeedGold") == 0);
            // A locked skill stays at level 1. For an unlocked one, a wanted level of 50 with a
            // MaxLevel of 40 gives 40.
            skills.Add(new JsonArray(skill, Math.Max(1, grades.Count), unlocked, unlocked ? Math.Min(skillLevel, grades[^1].Int("MaxLevel")) : 1));
        }
        return new()
        {
            ["ID"] = id, ["Rank"] = rank ?? row.Int("InitRank"), ["Rating"] = rating, ["Level"] = level,
            ["Exp"] = level > 1 ? tables["HeroLevel"].Find(level - 1)!.Int("Exp") : 0,
            ["Skill"] = skills,
            ["Equip"] = new JsonArray(new JsonNode?[Slots]),
            ["Spirit"] = new JsonArray(), ["History"] = new JsonArray(),
            ["Talent"] = new JsonArray([.. Enumerable.Range(1, 3).Select(i => row.Int($"Talent{i}_ID")).Where(talent => talent > 0)
                .Select(talent => new JsonObject { ["TalentID"] = talent, ["Level"] = 1, ["Rating"] = 0 })]),
        };
    }

    /// <summary>Heroes don't rise above the player, except up to level 10.</summary>
    public static void AddExp(Tables tables, JsonObject hero, long gain, int playerLevel)
    {
        var levels = tables["HeroLevel"];
        var highest = Math.Max(playerLevel, 10);
        var exp = Math.Min(levels.Find(highest)!.Long("Exp"), hero["Exp"].Long() + gain);
        hero["Exp"] = exp;
        // With rows of 100, 300 and 600, an Exp of 300 has reached two rows, which makes level 3.
        // If 3 is the highest level, Exp stops at 600, where the count gives 4 and is cut back to
        // 3.
        hero["Level"] = Math.Min(highest, 1 + levels.TakeWhile(row => row.Long("Exp") <= exp).Count());
    }
}
