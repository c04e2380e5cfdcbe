namespace GameClient;

/// <summary>The points of the meridian chart and the bonuses that they give.</summary>
public class ModMeridian : ClientModule
{
    readonly Dictionary<(int Rank, int Level), MeridianData> meridianDatas = [];
    readonly Dictionary<(int ID, int Level), MeridianAttr> attrsList = [];

    public SystemFunc? GetUpgradeFunc() => Client.Hero.GetMeridianFunc;

    /// <summary>For scripts.</summary>
    public string GetMeridianDataName(int rank, int level) => $"{rank}-{level}";

    public MeridianData? GetMeridianData(int rank, int level) => meridianDatas.GetValueOrDefault((rank, level));

    /// <summary>The point in the rank that the hero's chart shows.</summary>
    public MeridianData? GetMeridianData(HeroInfo hero, int level) => GetMeridianData(hero.Meridian!.DisplayedRank, level);

    /// <summary>Level 0 gives an empty bonus.</summary>
    public MeridianAttr? GetMeridianAttr(int meridianAttrID, int level) =>
        level == 0 ? new() : attrsList.GetValueOrDefault((meridianAttrID, level));

    /// <summary>The points of a rank, up to the first one that is missing.</summary>
    public List<MeridianData> GetMeridianItems(int rank)
    {
        var points = new List<MeridianData>();
        while (points.Count < MeridianInfo.MaxLevel && GetMeridianData(rank, points.Count + 1) is { } point)
            points.Add(point);
        return points;
    }

    /// <summary>0 for a rank without points.</summary>
    public int RankLastLevel(int rank)
    {
        var level = MeridianInfo.MaxLevel;
        while (level > 0 && GetMeridianData(rank, level) == null)
            level--;
        return level;
    }

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("MeridianAttr"))
            attrsList.Add((row.GetValue<int>("ID"), row.GetValue<int>("Level")), new(row));
        foreach (var row in db.Rows("Meridian"))
        {
            var point = new MeridianData(row);
            meridianDatas.Add((point.Rank, point.Level), point);
        }
    }
}
