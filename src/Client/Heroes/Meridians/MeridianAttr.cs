/*
 * Turns the text cells of one table row into flat values, percent values and growth per rank. The
 * constructor sends each attribute's cell through ParseValue and spreads the three results over
 * the matching fields. MeridianAttrInfo copies the values and applies the growth to its copy, so
 * the row keeps its rank 1 values.
 */
namespace GameClient;

/// <summary>The bonus of one meridian point at rank 1, and how it grows with each further rank.</summary>
public class MeridianAttr : ICloneable
{
    /// <summary>The description, with placeholders such as "#Life#" for the values.</summary>
    public readonly string? Detail;
    public readonly PrimaryAttr BaseAttr;
    /// <summary>
    /// In percent points: 5 means 5%, as ApplyMeridian divides by 100.
    /// </summary>
    public readonly PrimaryAttr PercentAttr;
    public readonly ExtraBuff BaseBuff;
    public readonly ExtraBuff PercentBuff;
    public readonly MeridianExtraAttr ExtraAttr;
    public readonly MeridianExtraAttr PercentExtraAttr;
    /// <summary>
    /// One growth per attribute serves both the flat and the percent value; CalcGrowth skips
    /// whichever is 0.
    /// </summary>
    public readonly MeridianDataGrowth DataGrowth;

    public MeridianAttr() { }

    public MeridianAttr(SqliteDataReader reader)
    {
        // The tuple order is flat, percent, growth. "100|20|0" gives 100 flat and 20 growth, so
        // rank 3 yields 100 + 2 * 20 = 140; "30|5" gives 30 flat and 5 percent without growth. A
        // null cell gives zeros.
        Detail = reader.GetNullableString("Detail");
        (BaseAttr.Life, PercentAttr.Life, DataGrowth.LifeGrowth) = Read("Life");
        (BaseAttr.Armor, PercentAttr.Armor, DataGrowth.AromorGrowth) = Read("Armor");
        (BaseAttr.Attack, PercentAttr.Attack, DataGrowth.AttackGrowth) = Read("Attack");
        (BaseBuff.Critical, PercentBuff.Critical, DataGrowth.CriticalGrowth) = Read("Critical");
        (BaseBuff.CriticalLv, PercentBuff.CriticalLv, DataGrowth.CriticalLvGrowth) = Read("CriticalLv");
        (BaseBuff.DeCritical, PercentBuff.DeCritical, DataGrowth.DeCriticalGrowth) = Read("DeCritical");
        (BaseBuff.Vampirism, PercentBuff.Vampirism, DataGrowth.VampirismGrowth) = Read("Vampirism");
        (BaseBuff.DeArmor, PercentBuff.DeArmor, DataGrowth.DeArmorGrowth) = Read("DeArmor");
        (BaseBuff.Dodge, PercentBuff.Dodge, DataGrowth.DodgeGrowth) = Read("Dodge");
        (BaseBuff.DeDamage, PercentBuff.DeDamage, DataGrowth.DeDamageGrowth) = Read("DeDamage");
        (BaseBuff.Hit, PercentBuff.Hit, DataGrowth.HitGrowth) = Read("Hit");

        (float, float, float) Read(string column) => ParseValue(reader.GetNullableString(column));
    }

    /// <summary>Reads "value|growth|kind", where kind 0 is flat and 1 is percent, or "flat|percent".</summary>
    public static (float Flat, float Percent, float Growth) ParseValue(string? cell) => cell?.Split('|') switch
    {
        [var value, var growth, var kind] => Columns.Whole(kind) switch
        {
            0 => (Columns.Decimal(value), 0, Columns.Decimal(growth)),
            1 => (0, Columns.Decimal(value), Columns.Decimal(growth)),
            _ => (0, 0, Columns.Decimal(growth)),
        },
        [var flat, var percent] => (Columns.Decimal(flat), Columns.Decimal(percent), 0),
        _ => default,
    };

    public virtual object Clone() => MemberwiseClone();
}
