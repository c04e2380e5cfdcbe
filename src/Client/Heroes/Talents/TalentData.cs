/*
 * Describes one kind of talent as read from a database row, with flat and percentage effects in
 * separate fields. ModTalent.InitData builds the entries with the reader constructor, and
 * CreateDefault makes the blank one that ModTalent keeps as NullTalent.
 */
namespace GameClient;

/// <summary>A kind of talent. It gives each attribute a flat amount or a percentage, never both.</summary>
public class TalentData
{
    public readonly int ID;
    public readonly string? Name;
    public readonly SpriteData Icon = new();
    public readonly PrimaryAttr BaseAttr;
    public readonly PrimaryAttr PercentAttr;
    public readonly ExtraBuff BaseBuff;
    public readonly ExtraBuff PercentBuff;

    /// <summary>
    /// Leaves ID at 0, Name null and the effects at zero; IsNullTalent relies on that ID.
    /// </summary>
    TalentData() { }

    public TalentData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetNullableString("Name");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        // These calls have to stay in the constructor, because readonly fields can be passed as
        // out arguments only there. Each column fills the same attribute in the flat and the
        // percentage set.
        ParseValue("Life", out BaseAttr.Life, out PercentAttr.Life);
        ParseValue("Attack", out BaseAttr.Attack, out PercentAttr.Attack);
        ParseValue("Armor", out BaseAttr.Armor, out PercentAttr.Armor);
        ParseValue("AttackRate", out BaseAttr.AttackRate, out PercentAttr.AttackRate);
        ParseValue("MoveSpeed", out BaseAttr.MoveSpeed, out PercentAttr.MoveSpeed);
        ParseValue("Critical", out BaseBuff.Critical, out PercentBuff.Critical);
        ParseValue("CriticalLv", out BaseBuff.CriticalLv, out PercentBuff.CriticalLv);
        ParseValue("DeCritical", out BaseBuff.DeCritical, out PercentBuff.DeCritical);
        ParseValue("Vampirism", out BaseBuff.Vampirism, out PercentBuff.Vampirism);
        ParseValue("DeArmor", out BaseBuff.DeArmor, out PercentBuff.DeArmor);
        ParseValue("Hit", out BaseBuff.Hit, out PercentBuff.Hit);
        ParseValue("Dodge", out BaseBuff.Dodge, out PercentBuff.Dodge);
        ParseValue("DeDamage", out BaseBuff.DeDamage, out PercentBuff.DeDamage);

        void ParseValue(string column, out float flat, out float percent) =>
            HeroSpecialSkillData.ParseValue(reader, column, ['|'], out flat, out percent);
    }

    public static TalentData CreateDefault() => new();

    /// <summary>
    /// Goes by the ID alone, so a table row with ID 0 would count as the blank talent too.
    /// </summary>
    public bool IsNullTalent => ID == 0;
}
