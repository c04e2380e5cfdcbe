namespace GameClient;

/// <summary>A skill that may be drawn from a library, for scripts.</summary>
public class RandomSkillData(SqliteDataReader reader)
{
    public int LibraryID { get; set; } = reader.GetValue<int>("LibraryID");
    public SkillData? Skill { get; set; } = Client.Skill[reader.GetValue<int>("SkillID")];
    public int Probability { get; set; } = reader.GetValue<int>("Probability");
}
