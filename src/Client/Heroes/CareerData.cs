namespace GameClient;

/// <summary>A career. Careers with the same name form a group.</summary>
public class CareerData(SqliteDataReader reader)
{
    public int ID = reader.GetValue<int>("ID");
    public string Name = reader.GetValue<string>("Name");
    public SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];

    public CareerType CareerType => (CareerType)ID;
}
