using System.Collections;

namespace GameClient;

/// <summary>The catalogue of talents, their levels and their prices.</summary>
public class ModTalent : ClientModule, IEnumerable<TalentData>
{
    readonly OrderedDictionary<int, TalentData> talentList = [];
    readonly Dictionary<int, TalentLevelData> Levels = [];

    /// <summary>Fills the slots that a hero's row leaves empty.</summary>
    public readonly TalentData NullTalent = TalentData.CreateDefault();

    public TalentData? this[int talentID] => talentList.GetValueOrDefault(talentID);
    public TalentLevelData? GetLevelData(int rating, int level) => Levels.GetValueOrDefault(LevelKey(rating, level));
    static int LevelKey(int rating, int level) => rating * 10 + level;

    public IEnumerator<TalentData> GetEnumerator() => talentList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>In gems.</summary>
    public int TalentLockPrice => Client.System.GetMiscValue<int>("Talent.LockPrice");

    /// <summary>The powder that a reset costs for each talent that it replaces.</summary>
    public int ResetCostPowderAmount => Client.System.GetMiscValue<int>("Talent.Refresh_k");

    /// <summary>
    /// The share of the powder spent on a talent that counts as returned when it is replaced. Above one half, exchanging two talents
    /// back and forth would make powder.
    /// </summary>
    public float ResetReturnPowderRate => Client.System.GetMiscValue<float>("Talent.Return_a");

    public override void InitData(DbAccess db)
    {
        db.Read("HeroTalent", talentList, row => new(row));
        foreach (var row in db.Rows("TalentLevel"))
        {
            var level = new TalentLevelData(row);
            Levels.Add(LevelKey(level.Rating, level.Level), level);
        }
    }
}
