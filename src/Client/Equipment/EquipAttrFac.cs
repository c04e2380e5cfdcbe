/*
 * Reads one table row into a level and its attribute values.
 */
namespace GameClient;

/// <summary>The attribute values of equipment at one level.</summary>
public class EquipAttrFac(SqliteDataReader reader)
{
    public int Level = reader.GetValue<int>("Level");

    /// <summary>
    /// The initializers run while the object is being built, so the reader must then stand on the
    /// wanted row; later the fields no longer depend on it.
    /// </summary>
    public float Life = reader.GetAttribute("Life"),
        Attack = reader.GetAttribute("Attack"),
        Armor = reader.GetAttribute("Armor"),
        Critical = reader.GetAttribute("Critical"),
        CriticalLv = reader.GetAttribute("CriticalLv"),
        DeCritical = reader.GetAttribute("DeCritical"),
        Vampirism = reader.GetAttribute("Vampirism"),
        DeArmor = reader.GetAttribute("DeArmor"),
        Hit = reader.GetAttribute("Hit"),
        Dodge = reader.GetAttribute("Dodge"),
        DeDamage = reader.GetAttribute("DeDamage");
}
