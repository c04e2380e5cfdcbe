namespace GameUI;

/// <summary>An entry of <see cref="ChestItemListDialog"/>.</summary>
public sealed class ChestItemListItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon itemIcon;

    ItemData? itemData;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        Object.Active = obj != null;
        if (obj is ItemData item && item != itemData)
            SetData(item);
    }

    public void SetData(ItemData data)
    {
        itemData = data;
        itemIcon.SetItemIconData(data, null, "");
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(itemData);
}
