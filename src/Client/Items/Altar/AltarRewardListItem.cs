namespace GameUI;

/// <summary>A prize in <see cref="AltarRewardListDialog"/>. A null entry fills up a row and shows nothing.</summary>
public class AltarRewardListItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon itemIcon;

    ItemData? itemData;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        Object.Active = obj != null;
        if (obj is ItemData item && item != itemData)
            SetItemData(item);
    }

    public void SetItemData(ItemData data)
    {
        itemData = data;
        itemIcon.SetItemIconData(data, null, "");
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(itemData);
}
