/*
 * Tracks a combo's level against a cap that depends on its heroes. The cap is worked out on
 * construction and again whenever the rank of a hero owned at that time rises. The level rows are
 * expected to run from 1 without gaps, since their count serves as the highest level.
 */
namespace GameClient;

/// <summary>The level of a combo. The ratings and stars of its heroes limit it.</summary>
public class ComboSkillLevel : LevelModel
{
    readonly List<HeroData> heroList;
    int _maxLevel = 1;

    public ComboSkillLevel(List<HeroData> heros, int level, int exp) : base(level, exp)
    {
        heroList = heros;
        RefreshMaxLv(0, 0);
        foreach (var hero in heros)
            if (hero.MyInfo is { } mine)
                mine.Rank.OnUpgrade += RefreshMaxLv;
    }

    static SortedList<int, ComboSkillLevelData> Rows => Client.Skill.GetIntensifyData();

    public override int MaxLevel => _maxLevel;
    public ComboSkillLevelData? NextLevelData => Level >= Rows.Count ? null : Rows.GetValueOrDefault(Level + 1);
    public bool IsFinalMaxLevel => NextLevelData == null && IsMaxLevel;
    public string DisplayNowLevel => $"{Level}级";
    public string DisplayNextLevel => Level >= Rows.Count ? "满级" : $"{Level + 1}级";

    public override int GetExpByLevel(int level)
    {
        if (Rows.TryGetValue(level, out var row))
            return row.Exp;
        Log.Error($"ComboSkill level {level} not exist!");
        return 0;
    }

    public void RefreshMaxLv(int old, int now)
    {
        // Stops at the first row that the heroes fail: if rows 1 and 2 pass and 3 fails, the cap
        // is 2, even if a later row would pass. If row 1 fails, the cap keeps its value.
        foreach (var row in Rows.Values.TakeWhile(row => row.CanUpgrade(heroList)))
            _maxLevel = row.Level;
    }
}
