/*
 * Shows one entry of a reward list whose entries may be of two types. The list hands each entry to
 * OnSetItemData, whose casts set info or equipInfo and leave the other null. OnPointerClick later
 * picks the tip by those two properties.
 */
namespace GameUI;

/// <summary>The cell of a reward: an <see cref="ItemAmount"/> or an <see cref="EquipInfo"/>. A tap opens its tip.</summary>
public sealed class RewardListItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon item;
    public CommonEquipIcon? equip;

    public ItemAmount? info { get; private set; }
    public EquipInfo? equipInfo { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as ItemAmount;
        equipInfo = obj as EquipInfo;
        // An entry of neither type, null included, hides the whole cell.
        Object.Active = info != null || equipInfo != null;
        item.Object.Active = info != null;
        if (info != null)
            item.SetItemIconData(info.Data, info.Amount, "x");
        // A cell may lack the equipment icon.
        if (!equip)
            return;
        equip.Object.Active = equipInfo != null;
        equip.SetItemIconData(equipInfo);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info != null)
            ItemInfoTipDialog.Show(info.Data);
        else if (equipInfo != null)
            EquipInfoTipDialog.Show(equipInfo);
    }
}
