/*
 * Holds the secondary attributes and does three kinds of work on them. The constructors fill them
 * from a database row, from the coded values of a piece of equipment, or from one number for all.
 * The operators and the rounding methods return new sets, while FloatPositiveAttr changes the set
 * it is called on. The text methods put the attributes into labelled lists and leave the layout to
 * AttributeText.
 */
namespace GameClient;

/// <summary>
/// The eight secondary attributes of a fighter. Arithmetic works field by field, in single precision and in the written
/// order; a number stands for a set that has it in every field.
/// </summary>
public struct ExtraBuff
{
    /// <summary>
    /// Critical chance, critical damage, critical resistance, life steal, armour break, hit, dodge and damage reduction.
    /// </summary>
    public float Critical, CriticalLv, DeCritical, Vampirism, DeArmor, Hit, Dodge, DeDamage;

    /// <summary>
    /// All parameters are floats, so two swapped arguments would still compile. The operators and
    /// ToInt depend on this order.
    /// </summary>
    ExtraBuff(float critical, float criticalLv, float deCritical, float vampirism, float deArmor, float hit, float dodge, float deDamage)
    {
        (Critical, CriticalLv, DeCritical, Vampirism) = (critical, criticalLv, deCritical, vampirism);
        (DeArmor, Hit, Dodge, DeDamage) = (deArmor, hit, dodge, deDamage);
    }

    /// <summary>From a row with a column for each field.</summary>
    public ExtraBuff(SqliteDataReader reader) : this(
        reader.GetAttribute("Critical"), reader.GetAttribute("CriticalLv"), reader.GetAttribute("DeCritical"), reader.GetAttribute("Vampirism"),
        reader.GetAttribute("DeArmor"), reader.GetAttribute("Hit"), reader.GetAttribute("Dodge"), reader.GetAttribute("DeDamage")) { }

    /// <summary>
    /// What a piece of equipment gives. The whole part of each value names the attribute and its fraction is the piece's
    /// quality; a fraction of 0 means full quality.
    /// </summary>
    public ExtraBuff(List<float> values, float gradeFac, EquipType type, EquipAttrFac equipFac)
    {
        // A later value with the same code replaces the earlier one and is not added to it.
        // Attributes that no value names stay 0.
        foreach (var value in values)
        {
            // 4.75 gives code 4 with a quality of .75, and a plain 4 gives code 4 with a quality
            // of 1.
            var code = (int)value;
            var quality = value == code ? 1 : value - code;
            // Codes 4 to 11 have a meaning here and others are skipped. They don't follow the
            // order of the fields: 7 is armour break, and life steal comes last with 11.
            switch (code)
            {
                case 4:
                    Critical = CacBuff(quality, gradeFac, type.OtherFac, equipFac.Critical);
                    break;
                case 5:
                    CriticalLv = CacBuff(quality, gradeFac, type.OtherFac, equipFac.CriticalLv);
                    break;
                case 6:
                    DeCritical = CacBuff(quality, gradeFac, type.OtherFac, equipFac.DeCritical);
                    break;
                case 7:
                    DeArmor = CacBuff(quality, gradeFac, type.OtherFac, equipFac.DeArmor);
                    break;
                case 8:
                    Hit = CacBuff(quality, gradeFac, type.OtherFac, equipFac.Hit);
                    break;
                case 9:
                    Dodge = CacBuff(quality, gradeFac, type.OtherFac, equipFac.Dodge);
                    break;
                case 10:
                    DeDamage = CacBuff(quality, gradeFac, type.OtherFac, equipFac.DeDamage);
                    break;
                case 11:
                    Vampirism = CacBuff(quality, gradeFac, type.OtherFac, equipFac.Vampirism);
                    break;
            }
        }
    }

    /// <summary>
    /// A plain product, so a factor of 0 removes the attribute: .5 * 2 * 3 * 10 gives 30.
    /// </summary>
    public static float CacBuff(float value, float gradeFac, float partFac, float equipFac) => value * gradeFac * partFac * equipFac;

    /// <summary>
    /// Lets the operators take a number on either side. ToFloat needs it twice: 2.37 becomes 23.7,
    /// is rounded down to 23 and ends as 2.3.
    /// </summary>
    public static implicit operator ExtraBuff(float value) => new(value, value, value, value, value, value, value, value);

    public static ExtraBuff operator +(ExtraBuff a, ExtraBuff b) => new(
        a.Critical + b.Critical, a.CriticalLv + b.CriticalLv, a.DeCritical + b.DeCritical, a.Vampirism + b.Vampirism,
        a.DeArmor + b.DeArmor, a.Hit + b.Hit, a.Dodge + b.Dodge, a.DeDamage + b.DeDamage);
    /// <summary>
    /// Nothing stops at 0, so a field may become negative; the text methods then treat it as not
    /// positive.
    /// </summary>
    public static ExtraBuff operator -(ExtraBuff a, ExtraBuff b) => new(
        a.Critical - b.Critical, a.CriticalLv - b.CriticalLv, a.DeCritical - b.DeCritical, a.Vampirism - b.Vampirism,
        a.DeArmor - b.DeArmor, a.Hit - b.Hit, a.Dodge - b.Dodge, a.DeDamage - b.DeDamage);
    public static ExtraBuff operator *(ExtraBuff a, ExtraBuff b) => new(
        a.Critical * b.Critical, a.CriticalLv * b.CriticalLv, a.DeCritical * b.DeCritical, a.Vampirism * b.Vampirism,
        a.DeArmor * b.DeArmor, a.Hit * b.Hit, a.Dodge * b.Dodge, a.DeDamage * b.DeDamage);
    /// <summary>
    /// Division by a field of 0 does not throw; it gives infinity, or NaN for 0 / 0.
    /// </summary>
    public static ExtraBuff operator /(ExtraBuff a, ExtraBuff b) => new(
        a.Critical / b.Critical, a.CriticalLv / b.CriticalLv, a.DeCritical / b.DeCritical, a.Vampirism / b.Vampirism,
        a.DeArmor / b.DeArmor, a.Hit / b.Hit, a.Dodge / b.Dodge, a.DeDamage / b.DeDamage);

    /// <summary>Rounded down.</summary>
    public readonly ExtraBuff ToInt() => new(
        MathF.Floor(Critical), MathF.Floor(CriticalLv), MathF.Floor(DeCritical), MathF.Floor(Vampirism),
        MathF.Floor(DeArmor), MathF.Floor(Hit), MathF.Floor(Dodge), MathF.Floor(DeDamage));

    /// <summary>Rounded down to one decimal.</summary>
    public readonly ExtraBuff ToFloat() => (this * 10).ToInt() / 10;

    /// <summary>Rounded down to two decimals.</summary>
    public readonly ExtraBuff ToFloat2() => (this * 100).ToInt() / 100;

    public readonly int GetPositiveAttrCount() =>
        (Critical > 0 ? 1 : 0) + (CriticalLv > 0 ? 1 : 0) + (DeCritical > 0 ? 1 : 0) + (Vampirism > 0 ? 1 : 0) +
        (DeArmor > 0 ? 1 : 0) + (Hit > 0 ? 1 : 0) + (Dodge > 0 ? 1 : 0) + (DeDamage > 0 ? 1 : 0);

    /// <summary>
    /// In the order of the fields, with hit before dodge, unlike the order in which
    /// FloatPositiveAttr uses its ratios.
    /// </summary>
    public readonly List<float> ToList() => [Critical, CriticalLv, DeCritical, Vampirism, DeArmor, Hit, Dodge, DeDamage];

    /// <summary>Raises the positive attributes, each by the next ratio of the list; dodge comes before hit.</summary>
    public void FloatPositiveAttr(List<float>? floatAttr)
    {
        // Counts the ratios used so far. With only Critical 10 and Vampirism 4 and the ratios .1
        // and .5, they become 11 and 6, as the fields between them use up no ratio.
        var next = 0;
        Raise(ref Critical, floatAttr, ref next);
        Raise(ref CriticalLv, floatAttr, ref next);
        Raise(ref DeCritical, floatAttr, ref next);
        Raise(ref Vampirism, floatAttr, ref next);
        Raise(ref DeArmor, floatAttr, ref next);
        // Changing the order of these calls would give the ratios to other attributes.
        Raise(ref Dodge, floatAttr, ref next);
        Raise(ref Hit, floatAttr, ref next);
        Raise(ref DeDamage, floatAttr, ref next);
    }

    static void Raise(ref float field, List<float>? ratios, ref int next)
    {
        // A missing list, or one that has run out, leaves the field as it is, because a comparison
        // with null is false.
        if (field > 0 && ratios?.Count > next)
            field += field * ratios[next++];
    }

    /// <summary>
    /// Separate from the next list because ToString1 writes these with a decimal and those without.
    /// </summary>
    readonly AttributeText.Labelled[] Fine =>
        [new("暴击：", Critical), new("暴效：", CriticalLv), new("免爆：", DeCritical), new("吸血：", Vampirism), new("破防：", DeArmor)];
    readonly AttributeText.Labelled[] Coarse => [new("命中：", Hit), new("闪避：", Dodge), new("减伤：", DeDamage)];
    /// <summary>
    /// The methods that take two sets pair the entries by index, so both sets must be listed by
    /// this same property.
    /// </summary>
    readonly AttributeText.Labelled[] All => [.. Fine, .. Coarse];

    public override readonly string ToString() => ToString("{0}+{1}");
    public readonly string ToString(string format) => ToString(format, this);
    /// <summary>
    /// Writes a line for each attribute above 0, rounded to a whole number: with the default
    /// format, a Hit of 12.4 gives "命中：+12".
    /// </summary>
    public static string ToString(string format, ExtraBuff attr) => AttributeText.Lines(format, attr.All, AttributeText.Whole);

    /// <summary>With the value and what <paramref name="plus"/> adds to it.</summary>
    public static string ToString(string format, ExtraBuff attr, ExtraBuff plus) =>
        AttributeText.Lines(format, attr.All, plus.All, AttributeText.WholeIfPositive, AttributeText.Bonus);

    /// <summary>With one decimal, except for hit, dodge and damage reduction.</summary>
    public readonly string ToString1(string format) => ToString1(format, this);
    /// <summary>
    /// The second list follows the first, so the lines keep the order of All.
    /// </summary>
    public static string ToString1(string format, ExtraBuff attr) =>
        AttributeText.Lines(format, attr.Fine, AttributeText.WithTenth) + AttributeText.Lines(format, attr.Coarse, AttributeText.Whole);

    /// <summary>
    /// Only attributes that are positive in this set get a line, even if the other set has more of
    /// them. An equal value takes the lesser colour.
    /// </summary>
    public readonly string ToStringWithCompare(string format, ExtraBuff otherBuff, Color moreColor, Color lessColor) =>
        AttributeText.Compare(format, All, otherBuff.All, moreColor, lessColor);

    /// <summary>
    /// A line appears when either end is positive. The lower value goes to {1} and the upper to
    /// {2}, and one that is not positive stays blank.
    /// </summary>
    public static string ToStringWithRange(string format, ExtraBuff minBuff, ExtraBuff maxBuff) =>
        AttributeText.Lines(format, minBuff.All, maxBuff.All, AttributeText.WholeIfPositive, AttributeText.WholeIfVisible);
}
