namespace GameClient;

/// <summary>A way to train: how long it takes and what it costs.</summary>
public class PracticeItem(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>In seconds; the table has hours.</summary>
    public readonly long Time = reader.GetValue<int>("Time") * TimeSpan.SecondsPerHour;
    public readonly ItemAmount CostItem = new(reader.GetValue<int>("Item"), reader.GetValue<int>("Amount"));
    public readonly int UnlockLv = reader.GetValue<int>("UnlockLevel");
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("IconID")];

    public bool IsUnlock => Client.Home.Info?.PracticePond?.Level >= UnlockLv;
}
