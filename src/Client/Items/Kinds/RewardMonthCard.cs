/*
 * Sets the month card's deadline from the reply entry's third element.
 */
namespace GameClient;

public class RewardMonthCard(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.MonthCard.SetDeadLine(arr[2].AsLong());
}
