/*
 * Draws a candidate with the amount held now, and hands a tap to SelectItemDialog if there is an
 * instance.
 */
namespace GameUI;

/// <summary>A candidate of <see cref="SelectItemDialog"/>.</summary>
public sealed class CommonSelectItemIcon : ListCell<ItemData>, IPointerClick
{
    public CommonItemIcon Icon;

    public ItemData data => info;

    public override void RefreshData() => Icon.SetItemIconData(info, info.NowAmount, "");

    public void OnPointerClick(PointerEvent e)
    {
        SelectItemDialog.instance?.OnSelectItem(data);
    }
}
