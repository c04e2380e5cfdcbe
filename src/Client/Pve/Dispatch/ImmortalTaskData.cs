namespace GameClient;

/// <summary>A kind of dispatch task.</summary>
public class ImmortalTaskData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Title = reader.GetValue<string>("Title");
    public readonly SpriteData Icon = Client.Icon[reader.GetNullable<int>("Icon")];
    /// <summary>The minutes that it takes without any boost.</summary>
    public readonly int Duration = reader.GetValue<int>("Duration");
    /// <summary>The factor on the amount of each reward.</summary>
    public readonly float Multiple = reader.GetValue<float>("Multiple");
}
