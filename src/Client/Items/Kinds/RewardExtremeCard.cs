/*
 * Sets the extreme card's deadline from the reply entry's third element.
 */
namespace GameClient;

public class RewardExtremeCard(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.ExtremeCard.SetDeadLine(arr[2].AsLong());
}
