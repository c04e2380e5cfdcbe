/*
 * Shows one handbook item and names its scene object after the item's ID.
 */
namespace GameUI;

/// <summary>An entry of the handbook.</summary>
public sealed class BookItem : ListCell<ItemData>
{
    public CommonItemIcon itemIcon;

    public ItemData data => info;

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        Object.Name = $"{data.ID}";
        // The null amount fails the icon's test for at least 1, which hides the number.
        itemIcon.SetItemIconData(data, null, "");
    }
}
