namespace GameClient;

public partial class EquipInfo
{
    const string AttrFormat = "<Color=#3D7D92FF>{0}</Color><Color=#C65A5EFF>{1}</Color> <Color=green>{2}</Color>";

    int equipScore;

    /// <summary>The score as of the last <see cref="CalcBattlePoint"/>.</summary>
    public int GearScore => equipScore;

    public PrimaryAttr BaseAttr => Client.Equip.GetEquipBaseAttr(attrFloat, Grade, this).ToInt();
    public ExtraBuff BaseBuff => Client.Equip.GetEquipBaseBuff(attrFloat, Grade, this);

    public PrimaryAttr IntensifyAttr => (BaseAttr * Client.Equip.GetIntensifyRate(IntensifyLevel)).ToInt();
    public ExtraBuff IntensifyBuff => (BaseBuff * Client.Equip.GetIntensifyRate(IntensifyLevel)).ToFloat2();

    /// <summary>The whole bonus one level higher; 0 at the highest level.</summary>
    public PrimaryAttr NextIntensifyAttr => (BaseAttr * Client.Equip.GetIntensifyRate(IntensifyLevel + 1)).ToInt();
    public ExtraBuff NextIntensifyBuff => (BaseBuff * Client.Equip.GetIntensifyRate(IntensifyLevel + 1)).ToFloat2();

    public PrimaryAttr GemAttr
    {
        get
        {
            PrimaryAttr sum = 0;
            foreach (var gem in gemValues)
                sum += Client.Equip.GetGemData(gem)?.Attr ?? 0;
            return sum.ToInt();
        }
    }

    public ExtraBuff GemBuff
    {
        get
        {
            ExtraBuff sum = 0;
            foreach (var gem in gemValues)
                sum += Client.Equip.GetGemData(gem)?.Buff ?? 0;
            return sum.ToInt();
        }
    }

    public PrimaryAttr TotalAttr => BaseAttr + IntensifyAttr + GemAttr;
    public ExtraBuff TotalBuff => BaseBuff + IntensifyBuff + GemBuff;

    /// <summary>One line for each attribute, with its intensify bonus.</summary>
    public string AttrDesc => PrimaryAttr.ToString(AttrFormat, BaseAttr, IntensifyAttr) + ExtraBuff.ToString(AttrFormat, BaseBuff, IntensifyBuff);

    public string NextAttrDesc =>
        PrimaryAttr.ToString(AttrFormat, BaseAttr, NextIntensifyAttr) + ExtraBuff.ToString(AttrFormat, BaseBuff, NextIntensifyBuff);

    /// <summary>One line for each suit: green while it works for the wearer, otherwise grey.</summary>
    public string SuitDesc => string.Concat(KnownSuits.Select(suit =>
    {
        var count = GetNowSuitCount(suit.ID);
        var color = count >= suit.NeedCount && Hero?.Data.Data.ID == suit.HeroID ? UIData.StrColorDarkGreen : UIData.StrColorGray;
        var name = Colored.DarkRed($"【{suit.Name}】");
        return $"{color}{name}（{count}/{suit.NeedCount}）{suit.Description}\n{UIData.StrColorEnd}";
    }));

    public string SkillDesc =>
        string.Concat(Skills.Select(skill => $"{Colored.DarkGreen($"【{skill.Data.Name}】")}:{skill.GetDescription()}\n"));

    internal IEnumerable<EquipSuitData> KnownSuits => Suit.OfType<EquipSuitData>();

    /// <summary>Brings <see cref="GearScore"/> up to date. A piece of a kind that the tables don't know scores 0.</summary>
    public void CalcBattlePoint() => equipScore = Data == null ? 0 : Client.Equip.CalcBattlePoint(TotalAttr, TotalBuff);

    /// <summary>How many pieces of a suit the wearer has on. A piece in the bag counts only itself.</summary>
    public int GetNowSuitCount(int suitId) => Hero?.WornEquips.SelectMany(piece => piece.KnownSuits).Count(suit => suit.ID == suitId) ?? 1;

    void OnAttributesChanged()
    {
        CalcBattlePoint();
        Hero?.CalcProperty();
    }
}
