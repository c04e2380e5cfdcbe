/*
 * Sets the VIP level from the reply entry, passing its third element before its second.
 */
namespace GameClient;

public class RewardVIPCard(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.VIPLevel.SetValue(arr[2].AsInt(), arr[1].AsInt());
}
