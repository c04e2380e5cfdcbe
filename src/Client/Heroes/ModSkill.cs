/*
 * Holds the skill, combo, buff and special effect tables in memory and answers lookups from them.
 * InitData fills the tables from the database and ResetData empties them, so lookups before
 * loading or after a reset find nothing. A missing key gives null rather than an exception. Most
 * lookups read one table, while GetComboSkillList works out which combos a list of heroes
 * completes.
 */
using System.Collections;

namespace GameClient;

/// <summary>All skills that there are, and the small tables around them.</summary>
public class ModSkill : ClientModule, IEnumerable<SkillData>
{
    /// <summary>The most heroes of a team.</summary>
    const int TeamSize = 5;

    readonly OrderedDictionary<int, SkillData> skillList = [];
    /// <summary>
    /// Keyed by buff ID, then by rating; each inner list keeps its rows in the order they were
    /// read.
    /// </summary>
    readonly Dictionary<int, Dictionary<int, List<HeroSkillBuffData>>> SkillBuffList = [];
    readonly OrderedDictionary<int, ComboSkillData> comboSkillDatas = [];
    readonly SortedList<int, ComboSkillLevelData> comboSkillLevelDatas = [];
    readonly Dictionary<int, SpecialEffect> specialEffects = [];
    readonly Dictionary<int, HeroSpecialSkillData> heroSpecialSkills = [];

    /// <summary>
    /// Never put into skillList, so neither the indexer nor enumeration returns it.
    /// </summary>
    public readonly SkillData NullSkill = SkillData.CreateDefault();

    public SkillData? this[int skillID] => skillList.GetValueOrDefault(skillID);
    public IEnumerator<SkillData> GetEnumerator() => skillList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Null when the skill has no buffs at all, and also when it has none for this rating.
    /// </summary>
    public List<HeroSkillBuffData>? GetSkillBuffData(int skillID, int rating) => SkillBuffList.GetValueOrDefault(skillID)?.GetValueOrDefault(rating);
    public HeroSpecialSkillData? GetSpecialSkillData(int grade) => heroSpecialSkills.GetValueOrDefault(grade);
    public SpecialEffect? GetSpecialEffect(int id) => specialEffects.GetValueOrDefault(id);
    public ComboSkillData? GetComboSkillData(int id) => comboSkillDatas.GetValueOrDefault(id);

    /// <summary>By combo level.</summary>
    public SortedList<int, ComboSkillLevelData> GetIntensifyData() => comboSkillLevelDatas;

    /// <param name="heroData">Only combos of this hero; none for all.</param>
    public List<ComboSkillData> GetComboSkillDatas(HeroData? heroData, ComboSkillType type) => [.. comboSkillDatas.Values.Where(combo =>
        (type == ComboSkillType.All || combo.Type == type) && (heroData == null || combo.CheckHero(heroData.Data.ID)))];

    /// <summary>The combos that heroes form in one team, one several times when there are enough of its heroes; none without heroes.</summary>
    public List<ComboSkillInfo>? GetComboSkillList(List<HeroInfo?>? heroes)
    {
        // Null means that no heroes were given; heroes that form no combo give an empty list
        // instead.
        if (heroes is not { Count: > 0 })
            return null;
        var found = new List<ComboSkillInfo>();
        foreach (var (_, combo) in comboSkillDatas)
        {
            if (combo.Type != ComboSkillType.InTeam || combo.ComboHeros.Count == 0)
                continue;
            // A fresh copy for each combo leaves the caller's list untouched and lets one hero
            // count towards several different combos.
            var free = new List<HeroInfo?>(heroes);
            // Integer division caps the repeats: a combo of 2 heroes is tried at most 5 / 2 = 2
            // times, one of 3 once, and one of more than 5 not at all. The first failed check ends
            // the loop early.
            for (var times = TeamSize / combo.ComboHeros.Count; times > 0 && combo.CheckHeros(free) is { } members; times--)
            {
                // Heroes just used must leave, or the next round would find the same combo with
                // them again. Empty slots go too.
                free.RemoveAll(hero => hero == null || members.Contains(hero));
                found.Add(new(combo));
            }
        }
        return found;
    }

    public SystemFunc? GetUpgradeFunc() => Client.FuncMgr.GetFunc("Hero.UpgradeSkill");
    public SystemFunc? GetSpecialSkillFunc() => Client.FuncMgr.GetFunc("Hero.SpecialSkill");

    public static SpecialEffect CreateSpecialEffect(SpecialEffectType type, SqliteDataReader row) => type switch
    {
        SpecialEffectType.DamageEffect => new DamageEffect(row),
        SpecialEffectType.SkillLvlEffect => new SkillLvlEffect(row),
        _ => new(row),
    };

    /// <summary>
    /// Call ResetData before loading again: repeated skill rows would be taken as further
    /// parameters, and the other Add calls throw on a key that is already there.
    /// </summary>
    public override void InitData(DbAccess db)
    {
        var reader = db.ReadFullTable("HeroSkill");
        while (reader.Read())
        {
            // Several rows may share an ID. The first makes the skill and each later one adds a
            // parameter to it, so three rows with ID 7 give one skill with two added parameters.
            if (this[reader.GetValue<int>("ID")] is { } known)
                known.AddSkillParam(new(reader));
            else
            {
                var skill = new SkillData(reader);
                skillList.Add(skill.ID, skill);
            }
        }

        reader = db.ReadFullTable("HeroSpecialSkill");
        while (reader.Read())
            heroSpecialSkills.Add(reader.GetValue<int>("Grade"), new(reader));

        reader = db.ReadFullTable("ComboSkillLevel");
        while (reader.Read())
            comboSkillLevelDatas.Add(reader.GetValue<int>("Level"), new(reader));

        reader = db.ReadFullTable("ComboSkill");
        while (reader.Read())
            comboSkillDatas.Add(reader.GetValue<int>("ID"), new(reader));

        reader = db.ReadFullTable("SpecialEffect");
        while (reader.Read())
            specialEffects.Add(reader.GetValue<int>("ID"), CreateSpecialEffect((SpecialEffectType)reader.GetValue<int>("SpeEffType"), reader));

        reader = db.ReadFullTable("HeroSkillBuff");
        while (reader.Read())
        {
            var buff = new HeroSkillBuffData(reader);
            // The assignment in the last branch both stores the new inner table and yields it, so
            // the rating below is added to the stored one.
            var grades = SkillBuffList.TryGetValue(buff.ID, out var known) ? known : SkillBuffList[buff.ID] = [];
            if (grades.TryGetValue(buff.Rating, out var buffs))
                buffs.Add(buff);
            else
                grades[buff.Rating] = [buff];
        }
    }

    public override void ResetData()
    {
        skillList.Clear();
        SkillBuffList.Clear();
        comboSkillDatas.Clear();
        comboSkillLevelDatas.Clear();
        specialEffects.Clear();
        heroSpecialSkills.Clear();
    }
}
