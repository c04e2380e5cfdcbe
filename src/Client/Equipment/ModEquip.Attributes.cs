/*
 * Turns rolled values into attributes and buffs, and totals into a battle score. The factors come
 * from tables keyed by level and grade, and a missing row yields zero instead of an error.
 */
namespace GameClient;

public partial class ModEquip
{
    /// <summary>The unrounded attributes of rolled values. Without a row for the grade or the piece's level they are all 0.</summary>
    public PrimaryAttr GetEquipBaseAttr(List<float> floatValues, int grade, EquipInfo info) =>
        GetEquipBaseAttr(floatValues, grade, info.Data.Type, info.HeroLevel);

    public ExtraBuff GetEquipBaseBuff(List<float> floatValues, int grade, EquipInfo info) =>
        GetEquipBaseBuff(floatValues, grade, info.Data.Type, info.HeroLevel);

    internal PrimaryAttr GetEquipBaseAttr(List<float> floatValues, int grade, EquipType type, int level) =>
        equipAttrFacs.TryGetValue(level, out var factors) ? new(floatValues, GradeFactor(grade), type, factors) : default;

    internal ExtraBuff GetEquipBaseBuff(List<float> floatValues, int grade, EquipType type, int level) =>
        equipAttrFacs.TryGetValue(level, out var factors) ? new(floatValues, GradeFactor(grade), type, factors) : default;

    float GradeFactor(int grade) => gradeList.GetValueOrDefault(grade)?.GenerateFac ?? 0;

    /// <summary>The whole bonus at an intensify level, as a share of the base attributes.</summary>
    public float GetIntensifyRate(int level) => (GetEquipIntensifyData(level)?.AttrAdd ?? 0) / 100;

    /// <summary>
    /// Life 100, armor 20 and attack 10 give 100 + 20 + 133 = 253, times .125 is 31.625; a critical
    /// of 10 adds 5, and the cast cuts 36.625 to 36.
    /// </summary>
    public int CalcBattlePoint(PrimaryAttr totalAttr, ExtraBuff totalBuff)
    {
        var primary = totalAttr.Life + totalAttr.Armor + totalAttr.Attack * 13.3f;
        var secondary = totalBuff.Critical + totalBuff.CriticalLv + totalBuff.DeCritical + totalBuff.Vampirism
            + totalBuff.DeArmor + totalBuff.Hit + totalBuff.Dodge + totalBuff.DeDamage;
        return (int)(primary * .125f + secondary * .5f);
    }

    /// <summary>
    /// A level without an entry gives 0, which makes the two methods below wipe out the values they
    /// scale.
    /// </summary>
    public float GetAttrLevelRatio(int level) => attrRatioDic.GetValueOrDefault(level);

    /// <summary>
    /// Overwrites the caller's value, so a second call scales it again. Rating 4 with a ratio of
    /// 0.5 doubles it.
    /// </summary>
    public void CalcEquipAttr(ref PrimaryAttr baseAttr, int rating, int level) => baseAttr = baseAttr * rating * GetAttrLevelRatio(level);
    public void CalcEquipBuff(ref ExtraBuff baseBuff, int rating, int level) => baseBuff = baseBuff * rating * GetAttrLevelRatio(level);
}
