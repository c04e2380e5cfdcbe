namespace GameClient;

/// <summary>A chapter of a hero's biography. Once unlocked, it strengthens one of the hero's skills.</summary>
public class HistoryData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];
    public readonly SkillData? Skill = Client.Skill[reader.GetValue<int>("Skill")];
    public readonly string Description = reader.GetValue<string>("Description");
    public readonly string Story = reader.GetValue<string>("Story");

    /// <summary>The fragments that unlock it.</summary>
    public readonly ItemAmount Amount = new(reader.GetValue<int>("ItemID"), reader.GetValue<int>("ItemAmount"));

    /// <summary>The share of the skill's cooldown that is added; a negative one shortens it.</summary>
    public readonly float CDTime = reader.OptValue("CDTime", 0f);
    public readonly int ExtraLevel = reader.OptValue("ExtraLevel", 0);
}
