namespace GameUI;

/// <summary>The cell of a reward: an <see cref="ItemAmount"/> or an <see cref="EquipInfo"/>. A tap opens its tip.</summary>
public sealed class RewardListItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon item;

    public ItemAmount? info { get; private set; }
    public EquipInfo? equipInfo { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as ItemAmount;
        equipInfo = obj as EquipInfo;
        Object.Active = info != null || equipInfo != null;
        item.Object.Active = info != null;
        if (info != null)
            item.SetItemIconData(info.Data, info.Amount, "x");
        // TODO(equipment): show equipInfo in a CommonEquipIcon? equip, and open EquipInfoTipDialog.Show(equipInfo, null) on a tap
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info != null)
            ItemInfoTipDialog.Show(info.Data);
    }
}
