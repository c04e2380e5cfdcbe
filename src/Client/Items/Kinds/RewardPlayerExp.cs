/*
 * Passes the reply entry's second and third elements to the player's level.
 */
namespace GameClient;

public class RewardPlayerExp(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.Level.SetValue(arr[1].AsLong(), arr[2].AsLong());
}
