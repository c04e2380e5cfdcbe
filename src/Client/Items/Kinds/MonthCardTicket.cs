namespace GameClient;

/// <summary>Extends the month card. The item table makes none until an <see cref="ItemType"/> has this name.</summary>
public class MonthCardTicket(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) => Client.DataPack.Request("Bag", "UseMonthCardTicket", [ID], reply =>
    {
        SetAmount(reply[1].AsInt(), null);
        Client.Me.MonthCard.SetDeadLine(reply[0].AsLong());
        Client.EventMgr.SendEvent(EventEnum.Item_MonthCardTicket_Use, ID, 1);
    }, onDone);
}
