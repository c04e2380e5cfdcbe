/*
 * Passes the reply entry's second and third elements to the player's stamina.
 */
namespace GameClient;

public class RewardStamina(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.Stamina.SetValue(arr[1].AsLong(), arr[2].AsLong());
}
