/*
 * Runs the texts of skills against real fights. The constructor fills the client's modules from
 * the database and opens a battle scene without waves; Fighters then feeds one theory row per line
 * of the hero table, plus one for skills without an owner. For each grade of a skill the theory
 * builds a learnt skill and lets SkillCheck name the faults. A second test compares the aiming
 * hint in the texts with the prefabs.
 */
using Game;
using GameClient;
using ZorvPlugin.Data.SQLite;

namespace Tests.Battle.Skills;

/// <summary>
/// Plays every skill in all its grades, and those of heroes at the highest level of each, and compares the fights with the skill's text. To play one fighter's skills:
/// <c>./test --filter-trait fighter=顾晓舟</c>.
/// </summary>
public class SkillTextTests : ClientTest
{
    /// <summary>
    /// Nobody marks the row of unowned skills. Figures from FirstEnemy up are played at level 1 and
    /// left out of the aiming test.
    /// </summary>
    const int Nobody = 0, FirstEnemy = 9000;

    public SkillTextTests()
    {
        Client.Network.NowServer = new() { UUID = "1" };
        var database = new DBUtil(Client.DbFileName, BuiltContent.DatabasePassword, false);
        Assert.True(database.Open());
        // The modules must be filled before the campaign is asked for its stage below.
        foreach (var module in Client.modulesList)
            module.InitData(database.dbAccess);
        database.Close();

        var stage = Client.Campaign[1001]!;
        (Client.Game.MapInfo, Client.Game.Mode) = (stage, GameMode.None); // No waves.
        Scenes.Load(stage.Data.SceneName);
        Frames();
        GameManager.ins.NotInBattle = false;
    }

    public static IEnumerable<TheoryDataRow<int, string>> Fighters()
    {
        foreach (var line in File.ReadLines(Path.Combine(Repository.Root, "content/tables/HeroData.csv")).Skip(1))
            if (line.Split(',') is [var id, var name, ..])
                yield return new TheoryDataRow<int, string>(int.Parse(id), name).WithTrait("fighter", name).WithTrait("fighter", id);
        yield return new TheoryDataRow<int, string>(Nobody, "the skills of potions and events").WithTrait("fighter", "nobody");
    }

    [Theory]
    [MemberData(nameof(Fighters))]
    public void Every_skill_does_what_it_says(int figure, string name)
    {
        // Faults are gathered over all skills and grades, so one failing run shows the whole list
        // for this fighter.
        var faults = new List<string>();
        foreach (var skill in figure == Nobody ? Unowned() : Client.Hero.GetBaseData(figure)!.Skills)
            if (skill is { IsNullSkill: false, IsGameSkill: true })
                foreach (var (grade, row) in skill.SkillParam)
                {
                    var level = figure is Nobody or >= FirstEnemy ? 1 : row.MaxLevel;
                    var learnt = new GameClient.SkillInfo(null, skill, 0, level) { Rating = grade, Level = level };
                    foreach (var fault in SkillCheck.Faults(figure == Nobody ? 8001 : figure, learnt))
                        faults.Add($"{skill.ID} {skill.Name} {grade}: {learnt.GetDescription()}\n    {fault}");
                }
        Assert.True(faults.Count == 0, $"{name}\n{string.Join('\n', faults)}");
    }

    [Fact]
    public void The_texts_of_heroes_tell_which_skills_can_be_aimed()
    {
        var skills = Fighters().Select(row => row.Data.Item1).Where(figure => figure is not Nobody and < FirstEnemy)
            .SelectMany(hero => Client.Hero.GetBaseData(hero)!.Skills).Where(skill => skill is { IsNullSkill: false, IsGameSkill: true }).ToList();
        // Both lists are filtered from the same sequence, so their order agrees and Assert.Equal
        // can compare them. A text counts only if all its grades contain the hint.
        Assert.Equal(
            skills.Where(skill => Resources.Load<SceneObject>("skill/" + skill.Prefab)!.Get<SkillBase>()!.runeInfo.runeType != SkillRuneType.None).Select(skill => skill.Name),
            skills.Where(skill => skill.SkillParam.Keys.All(grade => skill.GetDescription(grade).Contains("可瞄准"))).Select(skill => skill.Name));
    }

    /// <summary>Left out are skills that need a worn artifact, and those that a fight gives to both sides.</summary>
    static IEnumerable<SkillData> Unowned()
    {
        // Nobody is filtered out first because no base data belongs to that row.
        var owned = Fighters().Where(row => row.Data.Item1 != Nobody).SelectMany(row => Client.Hero.GetBaseData(row.Data.Item1)!.Skills).ToHashSet();
        return Client.Skill.Where(skill => skill.IsGameSkill && !owned.Contains(skill)
            && Resources.Load<SceneObject>("skill/" + skill.Prefab)!.Get<SkillBase>() is { affectUnionType: not AffectUnionType.None } template
            && !template.Object.Components.Any(part => part.GetType().Name.Contains("Artifact")));
    }
}
