using System.Text;

namespace GameClient;

/// <summary>The bonus of one meridian point or of several together, and the texts that describe it.</summary>
public class MeridianAttrInfo
{
    /// <summary>The colour of the values of lit points.</summary>
    public const string attrColor1 = "359040FF";

    /// <summary>The colour of the values of points that are not lit yet.</summary>
    public const string attrColor2 = "7F7F7FFF";

    public PrimaryAttr BaseAttr;
    public PrimaryAttr PercentAttr;
    public ExtraBuff BaseBuff;
    public ExtraBuff PercentBuff;
    public MeridianExtraAttr ExtraAttr;
    public MeridianExtraAttr PercentExtraAttr;

    /// <summary>The description of the first point, with its placeholders.</summary>
    public string? attrDesc;

    public void CopyValue(MeridianAttr attr)
    {
        BaseAttr = attr.BaseAttr;
        PercentAttr = attr.PercentAttr;
        BaseBuff = attr.BaseBuff;
        PercentBuff = attr.PercentBuff;
        ExtraAttr = attr.ExtraAttr;
        PercentExtraAttr = attr.PercentExtraAttr;
        attrDesc = attr.Detail;
    }

    public void AddAttr(MeridianAttrInfo other)
    {
        BaseAttr += other.BaseAttr;
        PercentAttr += other.PercentAttr;
        BaseBuff += other.BaseBuff;
        PercentBuff += other.PercentBuff;
        ExtraAttr += other.ExtraAttr;
        PercentExtraAttr += other.PercentExtraAttr;
    }

    /// <summary>The bonus of one point in one rank.</summary>
    public static MeridianAttrInfo CalcRankLevelAdded(int meridianAttrID, int rank, int meridianLevel)
    {
        var bonus = new MeridianAttrInfo();
        if (Client.Meridian.GetMeridianAttr(meridianAttrID, meridianLevel) is not { } row)
            return bonus;
        bonus.CopyValue(row);
        row.DataGrowth.CalcGrowth(rank - 1, ref bonus.BaseAttr, ref bonus.BaseBuff, ref bonus.ExtraAttr);
        row.DataGrowth.CalcGrowth(rank - 1, ref bonus.PercentAttr, ref bonus.PercentBuff, ref bonus.PercentExtraAttr);
        return bonus;
    }

    /// <summary>The bonus of all ranks that the hero has left behind; null when there are none.</summary>
    public static MeridianAttrInfo? CalcTotalAttrAdded(HeroInfo hero)
    {
        MeridianAttrInfo? total = null;
        for (var rank = 1; rank < hero.Meridian!.MeridianRank; rank++)
            total = AddPoints(total, hero, rank, Client.Meridian.RankLastLevel(rank));
        return total;
    }

    /// <summary>The same with the first <paramref name="level"/> points of the present rank.</summary>
    public static MeridianAttrInfo? CalcTotalAttrAdded(HeroInfo hero, int level)
    {
        var total = CalcTotalAttrAdded(hero);
        var meridian = hero.Meridian!;
        if (!meridian.IsMaxMeridianRank)
            return AddPoints(total, hero, meridian.MeridianRank, level);
        if (level != 0)
            Log.Error($"经脉等级错误, rank = {meridian.MeridianRank}level = {level}");
        return total;
    }

    static MeridianAttrInfo? AddPoints(MeridianAttrInfo? total, HeroInfo hero, int rank, int count)
    {
        for (var level = 1; level <= count; level++)
        {
            var bonus = CalcRankLevelAdded(hero.Data.Data.MeridianID, rank, level);
            if (total == null)
                total = bonus;
            else
                total.AddAttr(bonus);
        }
        return total;
    }

    /// <summary>The description of one point. A "|" before each value marks where the next column begins.</summary>
    public static StringBuilder GetMeridianAttrDescription(int meridianAttrID, int level, int rank, string? baseColor)
    {
        var bonus = CalcRankLevelAdded(meridianAttrID, rank, level);
        var text = new StringBuilder(bonus.attrDesc);
        Fill("#Life#", bonus.BaseAttr.Life, bonus.PercentAttr.Life);
        Fill("#Attack#", bonus.BaseAttr.Attack, bonus.PercentAttr.Attack);
        Fill("#Critical#", bonus.BaseBuff.Critical, bonus.PercentBuff.Critical);
        Fill("#CriticalLv#", bonus.BaseBuff.CriticalLv, bonus.PercentBuff.CriticalLv);
        Fill("#DeCritical#", bonus.BaseBuff.DeCritical, bonus.PercentBuff.DeCritical);
        Fill("#Vampirism#", bonus.BaseBuff.Vampirism, bonus.PercentBuff.Vampirism);
        Fill("#Armor#", bonus.BaseAttr.Armor, bonus.PercentAttr.Armor);
        Fill("#Hit#", bonus.BaseBuff.Hit, bonus.PercentBuff.Hit);
        Fill("#Dodge#", bonus.BaseBuff.Dodge, bonus.PercentBuff.Dodge);
        Fill("#DeDamage#", bonus.BaseBuff.DeDamage, bonus.PercentBuff.DeDamage);
        Fill("#DeArmor#", bonus.BaseBuff.DeArmor, bonus.PercentBuff.DeArmor);
        return text;

        void Fill(string placeholder, float flat, float percent)
        {
            if (flat == 0 && percent == 0)
                return;
            var value = "+ " + (flat + percent).ToString("0.#") + (percent != 0 ? "%" : "");
            text.Replace(placeholder, string.IsNullOrEmpty(baseColor) ? "|" + value : $"|<color=#{baseColor}>{value}</color>");
        }
    }

    /// <summary>All points of a rank in <paramref name="descCount"/> columns, one line a point; null when there is nothing to show.</summary>
    /// <param name="curLevel">How many of the points are lit.</param>
    public static List<string>? GetMeridianAttrAllDescription(
        int meridianAttrID, int curLevel, int rank, int descCount, string? baseColorEnable, string? baseColorDisable)
    {
        var last = Client.Meridian.RankLastLevel(rank);
        if (descCount == 0 || last == 0)
            return null;
        var text = new StringBuilder();
        for (var level = 1; level <= last; level++)
        {
            var lit = level <= curLevel;
            if (level > 1)
                text.Append('|');
            text.Append(GetMeridianAttrDescription(meridianAttrID, level, rank, lit ? baseColorEnable : baseColorDisable));
            text.Append(lit
                ? "\t（已解锁）"
                : $"\t<color=#053945FF>（激活<color=#359040FF>{Client.Meridian.GetMeridianData(rank, level)?.name}</color>）</color>");
        }
        return [.. ParseAttrDesc(text.ToString(), descCount).Select(column => column.ToString())];
    }

    /// <summary>The columns of the rank that the hero's chart shows.</summary>
    public static List<string>? GetMeridianAttrAllDescription(HeroInfo? hero, int descCount, string? baseColor) => hero?.Meridian is { } meridian
        ? GetMeridianAttrAllDescription(hero.Data.Data.MeridianID, meridian.DisplayedLevel, meridian.DisplayedRank, descCount, baseColor, attrColor2)
        : null;

    /// <summary>Deals the pieces between the "|" to the columns, line by line. A short last line is filled with empty pieces.</summary>
    public static StringBuilder[] ParseAttrDesc(string attrDesc, int parseCount)
    {
        var lines = attrDesc.Split('|').Chunk(parseCount).ToList();
        var columns = new StringBuilder[parseCount];
        for (var column = 0; column < parseCount; column++)
            columns[column] = new StringBuilder().AppendJoin('\n', lines.Select(line => line.ElementAtOrDefault(column)));
        return columns;
    }

    /// <summary>The points of the displayed rank that are not lit yet.</summary>
    public static int CalcLeftMeridianCount(HeroInfo hero) =>
        Client.Meridian.RankLastLevel(hero.Meridian!.DisplayedRank) - hero.Meridian.DisplayedLevel;
}
