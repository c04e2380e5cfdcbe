namespace GameClient;

public partial class ModEquip
{
    /// <summary>Turns three gems from the bag into one of the next kind.</summary>
    public void GemCompound(int itemID, Action<bool>? onDone) => Request("GemCompound", [itemID], reply =>
    {
        Client.Me.Gold.SetValue(reply[0].AsLong(), reply[1].AsLong());
        var stamina = SetStamina(reply[2], reply[3]);
        Client.Item[itemID]?.ChangeAmount(-GemCompoundData.GemsNeeded);
        Client.Bag.ApplyItemAmount(reply[4].GetArray(), null);
        Client.EventMgr.SendEvent(EventEnum.Equip_CompoundGem, itemID);
        SendStaminaChange(stamina);
    }, onDone);
}
