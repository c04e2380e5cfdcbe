namespace GameClient;

/// <summary>A seal that officials buy for some days and that strengthens their heroes.</summary>
public class StampData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly SpriteData Icon = Client.Icon[reader.GetNullable<int>("Icon")];
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>The lowest rank that may use it.</summary>
    public readonly int OfficerLevel = reader.GetValue<int>("OfficerLevel");
    public readonly int Gold = reader.GetValue<int>("Gold");

    /// <summary>The duration in days.</summary>
    public readonly int Time = reader.GetValue<int>("Time");
    public readonly BuffInfo? Buff = BuffPairs.Read(reader.GetNullableString("Buff")).FirstOrDefault();
}
