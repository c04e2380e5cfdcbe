/*
 * Describes an equipment slot, either read in full from a table row or made from just an id and a
 * name.
 */
namespace GameClient;

/// <summary>An equipment slot and its share of each attribute.</summary>
public class EquipType
{
    public int ID, EqIndex;
    public string Name;
    public float Defuse, LifeFac, AttackFac, ArmorFac, OtherFac;

    /// <summary>
    /// Leaves EqIndex and the factors at 0. The parameter hides the field ID, hence "this".
    /// </summary>
    public EquipType(int ID, string name) => (this.ID, Name) = (ID, name);

    public EquipType(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        EqIndex = reader.GetValue<int>("EqIndex");
        Defuse = reader.GetValue<float>("Defuse");
        LifeFac = reader.GetValue<float>("LifeFac");
        AttackFac = reader.GetValue<float>("AttackFac");
        ArmorFac = reader.GetValue<float>("ArmorFac");
        OtherFac = reader.GetValue<float>("OtherFac");
    }
}
