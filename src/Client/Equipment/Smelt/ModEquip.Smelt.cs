namespace GameClient;

public partial class ModEquip
{
    /// <summary>The item whose amount is the player's smelting value. Smelting earns it and forging spends it.</summary>
    public ItemData DefuseValueItem => Client.Item.FindItemByType(ItemType.DefuseValue)!;

    /// <summary>Smelts pieces, worn ones too.</summary>
    /// <param name="onDone">Gets the rewards and the pieces that came out of the furnace; both are null after a failure.</param>
    public void Defuse(List<EquipInfo> list, Action<bool, List<RewardItemInfo>?, List<EquipInfo>?>? onDone)
    {
        List<RewardItemInfo>? rewards = null;
        List<EquipInfo>? gained = null;
        var pieces = JArray.From(list, piece => new JArray { piece.Data.ID, piece.Index, piece.Hero?.Data.ID ?? 0 });
        Request("Defuse", [pieces], reply =>
        {
            list.ForEach(Destroy);
            rewards = RewardItemInfo.ReadRewards(reply[0].AsArray());
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
            gained = AddInfos(reply[2]);
            var stamina = SetStamina(reply[3], reply[4]);
            var smeltingValue = SetDefuseValue(reply[5]);
            SendStaminaChange(stamina);
            Client.EventMgr.SendEvent(EventEnum.Equip_DefuseEquip, list);
            SendDefuseValueChange(smeltingValue);
        }, success => onDone?.Invoke(success, rewards, gained));
    }

    void Destroy(EquipInfo piece)
    {
        if (piece.Hero is { } wearer)
        {
            Set(piece);
            wearer.UnsetEquip(piece.Data.EqIndex);
            wearer.CalcProperty();
        }
        RemoveInfo(piece);
    }

    /// <summary>Turns iron items into smelting value.</summary>
    public void UseEquipIron(int id, int amount, Action<bool>? onDone) => Request("UseEquipIron", [id, amount], reply =>
    {
        var before = SetDefuseValue(reply[0]);
        var iron = Client.Item[id]!;
        iron.ChangeAmount(-amount);
        GameUI.GetItemDialog.Show("恭喜获得", [new RewardItemInfo(DefuseValueItem, iron.ItemParam * amount)]);
        SendDefuseValueChange(before);
    }, onDone);

    /// <summary>Takes the smelting value from a reply and returns what it was before.</summary>
    int SetDefuseValue(JToken value)
    {
        var before = DefuseValueItem.NowAmount;
        DefuseValueItem.SetAmount(value.AsInt(), null);
        return before;
    }

    void SendDefuseValueChange(int before) => Client.EventMgr.SendEvent(EventEnum.Player_DefuseValueChange, before, DefuseValueItem.NowAmount);
}
