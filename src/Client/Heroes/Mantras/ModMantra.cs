using System.Collections;

namespace GameClient;

/// <summary>The mantras that every hero has, and the level table that serves both them and their buffs.</summary>
public class ModMantra : ClientModule, IEnumerable<MantraData>
{
    readonly OrderedDictionary<int, MantraData> mantraDatas = [];
    readonly SortedList<int, MantraLevelData> mantraLevelDatas = [];

    public OrderedDictionary<int, MantraData> MantraDatas => mantraDatas;
    public SortedList<int, MantraLevelData> MantraLevelDatas => mantraLevelDatas;
    public SortedList<int, MantraLevelData> GetIntensifyData() => mantraLevelDatas;

    public MantraData? this[int mantraID] => GetMantraData(mantraID);
    public MantraData? GetMantraData(int mantraId) => mantraDatas.GetValueOrDefault(mantraId);
    public MantraLevelData? GetLevelData(int level) => mantraLevelDatas.GetValueOrDefault(level);

    /// <summary>The number of levels: one more than the highest, as they count from 0.</summary>
    public int GetMantranMaxLevel() => mantraLevelDatas.Count;

    public SystemFunc? GetFunc() => Client.Hero.GetMantraFunc;

    public IEnumerator<MantraData> GetEnumerator() => mantraDatas.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override void InitData(DbAccess db)
    {
        db.Read("Mantra", mantraDatas, row => new(row));
        db.Read("MantraLevel", mantraLevelDatas, row => new(row), "Level");
    }
}
