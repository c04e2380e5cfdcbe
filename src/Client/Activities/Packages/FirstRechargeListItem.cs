/*
 * Shows an item with its amount as a list cell; a tap opens the item's info.
 */
namespace GameUI;

public sealed class FirstRechargeListItem : ListCell<ItemAmount>, IPointerClick
{
    public CommonItemIcon itemIcon;

    public override void RefreshData() => itemIcon.SetItemIconData(info.Data, info.Amount, "");
    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(info.Data);
}
