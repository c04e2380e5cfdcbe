namespace GameClient;

/// <summary>A canned comment of the table "Barrage".</summary>
public class BulletScreenData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Content = reader.GetValue<string>("Text");
}
