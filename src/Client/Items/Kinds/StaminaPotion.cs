/*
 * Sends only the item's ID to the server, then sets the remaining stack and the stamina from the
 * reply, so both are current when the event goes out.
 */
namespace GameClient;

/// <summary>Gives stamina. Potions are used one at a time.</summary>
public class StaminaPotion(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) => Client.DataPack.Request("Bag", "UseStaPotion", [ID], reply =>
    {
        SetAmount(reply[0].AsInt(), null);
        Client.Me.Stamina.SetValue(reply[1].AsLong(), reply[2].AsLong());
        Client.EventMgr.SendEvent(EventEnum.Item_StaPotion_Use, ID, 1);
    }, onDone);
}
