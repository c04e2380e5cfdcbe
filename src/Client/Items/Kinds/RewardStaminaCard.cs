/*
 * Sets the stamina card's deadline from the reply entry's third element.
 */
namespace GameClient;

public class RewardStaminaCard(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items) => Client.Me.StaminaCard.SetDeadLine(arr[2].AsLong());
}
