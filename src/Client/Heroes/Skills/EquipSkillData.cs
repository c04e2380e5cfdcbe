namespace GameClient;

/// <summary>A skill that comes with a piece of equipment.</summary>
public class EquipSkillData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly SkillData? Skill = Client.Skill[reader.GetValue<int>("Skill")];
}
