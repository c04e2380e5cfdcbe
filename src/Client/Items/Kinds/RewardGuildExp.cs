namespace GameClient;

/// <summary>Experience for the player's guild. It is never held and never listed as a gain.</summary>
public class RewardGuildExp(SqliteDataReader reader) : ItemData(reader)
{
    /// <param name="arr">The item, the guild's experience or null, and its level.</param>
    public override void Sync(JArray arr, List<RewardItemInfo> items)
    {
        if (Client.Me.Guild is { } guild && arr[1].GetInt() is { } exp)
            guild.Level.SetValue(arr[2].AsInt(), exp);
    }
}
