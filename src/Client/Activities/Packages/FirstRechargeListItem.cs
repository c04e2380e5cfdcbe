namespace GameUI;

public sealed class FirstRechargeListItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon itemIcon;

    ItemAmount? info;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = (ItemAmount)obj!;
        itemIcon.SetItemIconData(info.Data, info.Amount, "");
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(info?.Data);
}
