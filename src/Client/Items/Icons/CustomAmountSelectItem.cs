/*
 * Draws an ItemAmount with its own number, not the amount held. A tap passes the item without that
 * number to CustomAmountSelectItemDialog.
 */
namespace GameUI;

/// <summary>A candidate of <see cref="CustomAmountSelectItemDialog"/>.</summary>
public sealed class CustomAmountSelectItem : ListCell<ItemAmount>, IPointerClick
{
    public CommonItemIcon Icon;

    public ItemAmount data => info;

    public override void RefreshData() => Icon.SetItemIconData(info.Data, info.Amount, "");

    public void OnPointerClick(PointerEvent e)
    {
        CustomAmountSelectItemDialog.instance?.OnSelectItem(data.Data);
    }
}
