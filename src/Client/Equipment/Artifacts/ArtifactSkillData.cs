namespace GameClient;

/// <summary>A talent that an artifact can carry in one of its three slots.</summary>
public class ArtifactSkillData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly ArtifactSkillInfo Skill = new(reader.GetValue<int>("SkillID"), reader.GetValue<int>("Level"));
    public readonly ItemGradeData Rating = Client.Item.Grades[reader.GetValue<int>("Rating")];

    /// <summary>The weight with which the server rolls it.</summary>
    public readonly int Rate = reader.GetValue<int>("Rate");
}
