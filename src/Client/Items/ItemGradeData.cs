namespace GameClient;

/// <summary>An item grade, shown by the colour of the item's frame.</summary>
public class ItemGradeData(SqliteDataReader reader)
{
    public readonly int Grade = reader.GetValue<int>("Grade");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly SpriteData NormalFrame = Client.Icon[reader.GetValue<int>("NormalFrame")];

    /// <summary>The frame for cut-out pictures.</summary>
    public readonly SpriteData ClipFrame = Client.Icon[reader.GetValue<int>("ClipFrame")];
}
