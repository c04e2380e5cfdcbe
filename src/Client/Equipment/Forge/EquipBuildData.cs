/*
 * Holds one recipe row, read in full while the object is built, and works out what the recipe can
 * yield and whether the player can pay for it. The yield comes from two bounds, lowest roll at the
 * recipe's level and full roll at the top level, which the description methods join into ranges.
 * ModEquip.GetBuildDataList switches NotifyEnable on for listed recipes, and CheckState then keeps
 * the mark in step with materials, stamina and smelting value.
 */
namespace GameClient;

/// <summary>A forge recipe.</summary>
public class EquipBuildData(SqliteDataReader reader)
{
    const string RangeFormat = "<Color=#3D7D92FF>{0}</Color><Color=green>{1}</Color>~<Color=green>{2}</Color>";

    /// <summary>A forged piece can be this many levels above its recipe.</summary>
    const int LevelSpan = 9;

    /// <summary>Every attribute code with the lowest roll that forging gives, and with the full roll.</summary>
    static readonly List<float> lowestRolls = [1.8f, 2.8f, 3.8f, 4.8f, 5.8f, 6.8f, 7.8f, 8.8f, 9.8f, 10.8f, 11.8f];
    /// <summary>
    /// Matches lowestRolls entry by entry: the whole part is the attribute code in both, so a code
    /// added to one list must be added to the other or the two bounds cover different attributes.
    /// </summary>
    static readonly List<float> fullRolls = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];

    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    /// <summary>
    /// Looked up during construction, so Client.Equip must already know its types when recipes are
    /// read.
    /// </summary>
    public readonly EquipType Type = Client.Equip.GetTypeByID(reader.GetValue<int>("Type"))!;
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];
    public readonly int Level = reader.GetValue<int>("Level");
    public readonly int MaxGem = reader.GetValue<int>("MaxGem");
    public readonly int MaxEffect = reader.GetValue<int>("Effect");
    public readonly int Emboitement = reader.GetValue<int>("Emboitement");

    /// <summary>The three materials.</summary>
    public readonly List<ItemAmount> SubItems =
        [.. Enumerable.Range(1, 3).Select(i => new ItemAmount(reader.GetValue<int>($"MatID_{i}"), reader.GetValue<int>($"Amount_{i}")))];

    public readonly int DefuseValue = reader.GetValue<int>("Smelt");
    public readonly int Stamina = reader.GetValue<int>("Stamina");
    public readonly int ItemNeed = reader.GetValue<int>("ItemAmount");

    /// <summary>Lit while the player has all that the recipe costs.</summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>
    /// Whether this recipe may show its mark at all; the mark itself is lit only if the costs are
    /// covered too.
    /// </summary>
    bool notifyEnable;

    public bool NotifyEnable
    {
        get => notifyEnable;
        // Switching on evaluates the costs at once, and switching off clears the mark, so a recipe
        // that leaves the list does not keep a stale one.
        set
        {
            notifyEnable = value;
            if (value)
                CheckState();
            else
                NotifyMark.ChangeNotify(false);
        }
    }

    /// <summary>The first material of which the player has too little, or null.</summary>
    public ItemAmount? MissingMaterial => SubItems.Find(material => material.Data.NowAmount < material.Amount);

    /// <summary>
    /// Does not look at NotifyEnable, so callers must test it first, as CheckAllBuildDatas does, or
    /// an unlisted recipe could light up. Having exactly the needed amount is enough.
    /// </summary>
    public void CheckState() =>
        NotifyMark.ChangeNotify(MissingMaterial == null && Client.Me.Stamina.NowValue >= Stamina && Client.Equip.DefuseValueItem.NowAmount >= DefuseValue);

    public PrimaryAttr MinBaseAttr(int minGrade) => Client.Equip.GetEquipBaseAttr(lowestRolls, minGrade, Type, Level);
    /// <summary>
    /// The upper bound assumes the highest level a piece can get: a recipe of level 40 is computed
    /// at 49, while the lower bound stays at 40.
    /// </summary>
    public PrimaryAttr MaxBaseAttr(int maxGrade) => Client.Equip.GetEquipBaseAttr(fullRolls, maxGrade, Type, Level + LevelSpan);
    public ExtraBuff MinBaseBuff(int minGrade) => Client.Equip.GetEquipBaseBuff(lowestRolls, minGrade, Type, Level);
    public ExtraBuff MaxBaseBuff(int maxGrade) => Client.Equip.GetEquipBaseBuff(fullRolls, maxGrade, Type, Level + LevelSpan);

    public string MinMaxAttrDesc(int minGrade, int maxGrade) => PrimaryAttr.ToStringWithRange(RangeFormat, MinBaseAttr(minGrade), MaxBaseAttr(maxGrade));
    public string MinMaxBuffrDesc(int minGrade, int maxGrade) => ExtraBuff.ToStringWithRange(RangeFormat, MinBaseBuff(minGrade), MaxBaseBuff(maxGrade));

    /// <summary>
    /// Both grades are used as indexes into gradeList, so they must lie within it; BuildPage passes
    /// 1 and 6.
    /// </summary>
    public string GetEquipDesc(int minGrade, int maxGrade) =>
        $"装备名称：<Color=green>{Name}</Color>" +
        $"\n最低品质：<Color=green>{Client.Equip.gradeList[minGrade].Name}</Color>" +
        $"\n最高品质：<Color=red>{Client.Equip.gradeList[maxGrade].Name}</Color>" +
        $"\n最低等级：<Color=green>{Level}</Color>" +
        $"\n宝石孔位：<Color=green>0~{MaxGem}</Color>" +
        "\n装备特效：<Color=green>可能出现</Color> " +
        "\n套装属性：<Color=green>可能出现</Color> ";
}
