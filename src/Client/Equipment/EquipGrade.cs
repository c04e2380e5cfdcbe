namespace GameClient;

public class EquipGrade(SqliteDataReader reader)
{
    public readonly int Grade = reader.GetValue<int>("Grade");
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>The stamina that smelting one piece of this grade costs.</summary>
    public readonly int DefuseStamin = reader.GetValue<int>("UseStamin");

    /// <summary>The grade's factor in the attribute formulas.</summary>
    public readonly float GenerateFac = reader.GetValue<float>("GenerateFac");
}
