namespace GameClient;

/// <summary>An item that members can devote, and what one group of it brings the guild and the member.</summary>
public class GuildDevotionItemData(SqliteDataReader reader)
{
    public readonly ItemData Data = Client.Item[reader.GetValue<int>("ID")]!;
    public readonly int GuildExp = reader.GetValue<int>("GuildExp");
    public readonly int GuildDevotion = reader.GetValue<int>("GuildDevotion");
}
