/*
 * Keeps the skill tables in memory. InitData fills the dictionaries from the database, and the
 * lookups then answer from them by id, grade or level, with null for an unknown key. A team's
 * combos are worked out on each call from the loaded combo table, so their order is that of the
 * table.
 */
using System.Collections;

namespace GameClient;

/// <summary>All skill definitions and their related tables.</summary>
public class ModSkill : ClientModule, IEnumerable<SkillData>
{
    /// <summary>The maximum number of heroes in a team.</summary>
    const int TeamSize = 5;

    readonly OrderedDictionary<int, SkillData> skillList = [];
    /// <summary>
    /// By skill id, then by rating. Several rows may share both, so the innermost value is a list.
    /// </summary>
    readonly Dictionary<int, Dictionary<int, List<HeroSkillBuffData>>> SkillBuffList = [];
    readonly OrderedDictionary<int, ComboSkillData> comboSkillDatas = [];
    readonly SortedList<int, ComboSkillLevelData> comboSkillLevelDatas = [];
    readonly Dictionary<int, SpecialEffect> specialEffects = [];
    readonly Dictionary<int, HeroSpecialSkillData> heroSpecialSkills = [];

    public readonly SkillData NullSkill = SkillData.CreateDefault();

    public SkillData? this[int skillID] => skillList.GetValueOrDefault(skillID);
    public IEnumerator<SkillData> GetEnumerator() => skillList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public List<HeroSkillBuffData>? GetSkillBuffData(int skillID, int rating) => SkillBuffList.GetValueOrDefault(skillID)?.GetValueOrDefault(rating);
    public HeroSpecialSkillData? GetSpecialSkillData(int grade) => heroSpecialSkills.GetValueOrDefault(grade);
    public SpecialEffect? GetSpecialEffect(int id) => specialEffects.GetValueOrDefault(id);
    public ComboSkillData? GetComboSkillData(int id) => comboSkillDatas.GetValueOrDefault(id);

    /// <summary>By combo level.</summary>
    public SortedList<int, ComboSkillLevelData> GetIntensifyData() => comboSkillLevelDatas;

    /// <param name="heroData">Limits the result to this hero's combos; null returns all.</param>
    public List<ComboSkillData> GetComboSkillDatas(HeroData? heroData, ComboSkillType type) => [.. comboSkillDatas.Values.Where(combo =>
        (type == ComboSkillType.All || combo.Type == type) && (heroData == null || combo.CheckHero(heroData.Data.ID)))];

    /// <summary>
    /// Returns the combos that a team forms, repeating a combo if there are enough heroes for it. Returns null without heroes.
    /// </summary>
    public List<ComboSkillInfo>? GetComboSkillList(List<HeroInfo?>? heroes)
    {
        // Null stands for "no team"; a team that forms no combo gets an empty list instead.
        if (heroes is not { Count: > 0 })
            return null;
        var found = new List<ComboSkillInfo>();
        foreach (var (_, combo) in comboSkillDatas)
        {
            // Skipping combos without heroes also keeps the division below from dividing by zero.
            if (combo.Type != ComboSkillType.InTeam || combo.ComboHeros.Count == 0)
                continue;
            // Each combo starts with a fresh copy of the team, so a hero may serve several
            // different combos, and the caller's list stays as it was.
            var free = new List<HeroInfo?>(heroes);
            // The quotient caps the repeats: a combo of two heroes gets 5 / 2 = 2 tries, one of
            // three gets 1, one of six gets none. The loop ends earlier when the heroes left no
            // longer match.
            for (var times = TeamSize / combo.ComboHeros.Count; times > 0 && combo.CheckHeros(free) is { } members; times--)
            {
                // Takes out the heroes just used, so that a repeat has to be formed by others.
                // Empty places go with them.
                free.RemoveAll(hero => hero == null || members.Contains(hero));
                found.Add(new(combo));
            }
        }
        return found;
    }

    public SystemFunc? GetUpgradeFunc() => Client.FuncMgr.GetFunc("Hero.UpgradeSkill");
    public SystemFunc? GetSpecialSkillFunc() => Client.FuncMgr.GetFunc("Hero.SpecialSkill");

    /// <summary>
    /// A type without a class of its own becomes a plain SpecialEffect.
    /// </summary>
    public static SpecialEffect CreateSpecialEffect(SpecialEffectType type, SqliteDataReader row) => type switch
    {
        SpecialEffectType.DamageEffect => new DamageEffect(row),
        SpecialEffectType.SkillLvlEffect => new SkillLvlEffect(row),
        _ => new(row),
    };

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("HeroSkill"))
        {
            // The first row of an ID creates the skill, and later rows add their grades to it.
            // Adding it twice to skillList would throw.
            if (this[row.GetValue<int>("ID")] is { } known)
                known.AddSkillParam(new(row));
            else
            {
                var skill = new SkillData(row);
                skillList.Add(skill.ID, skill);
            }
        }

        db.Read("HeroSpecialSkill", heroSpecialSkills, row => new(row), "Grade");
        db.Read("ComboSkillLevel", comboSkillLevelDatas, row => new(row), "Level");
        db.Read("ComboSkill", comboSkillDatas, row => new(row));
        db.Read("SpecialEffect", specialEffects, row => CreateSpecialEffect((SpecialEffectType)row.GetValue<int>("SpeEffType"), row));

        foreach (var row in db.Rows("HeroSkillBuff"))
        {
            var buff = new HeroSkillBuffData(row);
            // The assignment both stores the new inner dictionary and yields it, so what is added
            // to it below lands in SkillBuffList.
            var grades = SkillBuffList.TryGetValue(buff.ID, out var known) ? known : SkillBuffList[buff.ID] = [];
            if (grades.TryGetValue(buff.Rating, out var buffs))
                buffs.Add(buff);
            else
                grades[buff.Rating] = [buff];
        }
    }
}
