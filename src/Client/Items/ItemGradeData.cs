namespace GameClient;

/// <summary>How precious items are, which the colour of their frame shows.</summary>
public class ItemGradeData(SqliteDataReader reader)
{
    public readonly int Grade = reader.GetValue<int>("Grade");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly SpriteData NormalFrame = Client.Icon[reader.GetValue<int>("NormalFrame")];

    /// <summary>For cut-out pictures.</summary>
    public readonly SpriteData ClipFrame = Client.Icon[reader.GetValue<int>("ClipFrame")];
}
