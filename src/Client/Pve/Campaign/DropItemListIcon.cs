namespace GameUI;

/// <summary>A <see cref="DropItemData"/> as the cell of a list.</summary>
public sealed class DropItemListIcon : BaseLoopListItem
{
    public DropItemIcon itemIcon;

    DropItemData? data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (DropItemData?)obj;
        RefreshData();
        if (data != null)
            itemIcon.SetItemIconData(data);
    }

    public override void RefreshData() => Object.Active = data != null;
}
