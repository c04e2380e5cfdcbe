namespace GameUI;

/// <summary>A <see cref="DropItemData"/> as the cell of a list.</summary>
public sealed class DropItemListIcon : ListCell<DropItemData?>
{
    public DropItemIcon itemIcon;

    public override void RefreshData()
    {
        Object.Active = info != null;
        if (info != null)
            itemIcon.SetItemIconData(info);
    }
}
