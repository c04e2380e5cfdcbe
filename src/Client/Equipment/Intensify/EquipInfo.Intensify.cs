namespace GameClient;

public partial class EquipInfo
{
    public bool IsMaxIntensify => IntensifyLevel >= Client.Equip.MaxIntensifyLevel;

    /// <summary>The row of the next level; null at the highest.</summary>
    public EquipIntensifyData? GetEquipIntensifyData() => Client.Equip.GetEquipIntensifyData(IntensifyLevel + 1);

    /// <param name="mats">The intensify stones, and any symbols that raise the chance.</param>
    /// <param name="onDone">Called only when the request succeeded. The second value says whether the level rose.</param>
    public void Intensify(List<ItemAmount> mats, Action<bool, bool>? onDone) => Request("Intensify", [JArray.From(mats, mat => mat.ToArray())], reply =>
    {
        var before = IntensifyLevel;
        IntensifyLevel = reply[0].AsInt();
        Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
        Client.Bag.ApplyItemAmount(reply[3].GetArray(), null);
        ModEquip.SendStaminaChange(ModEquip.SetStamina(reply[4], reply[5]));
        var rose = IntensifyLevel > before;
        Client.EventMgr.SendEvent(EventEnum.Equip_IntensifyEquip, Data.ID, Index, rose, before, IntensifyLevel);
        Client.EventMgr.SendEvent(EventEnum.Task_EquipIntensify);
        OnAttributesChanged();
        onDone?.Invoke(true, rose);
    }, null);
}
