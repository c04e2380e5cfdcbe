/*
 * Overwrites the player's honour with the reply entry's third element, then sends an event with
 * the old and new values.
 */
namespace GameClient;

public class RewardHonour(SqliteDataReader reader) : ItemData(reader)
{
    public override void Sync(JArray arr, List<RewardItemInfo> items)
    {
        var old = Client.Me.Honour;
        Client.Me.Honour = arr[2].AsInt();
        Client.EventMgr.SendEvent(EventEnum.Player_HonourChange, old, Client.Me.Honour);
    }
}
