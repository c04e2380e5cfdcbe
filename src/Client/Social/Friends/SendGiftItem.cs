/*
 * Draws one item of SendGiftDialog's list and reports a choice back to it. Both directions use
 * SendGiftDialog.instance, so a row needs the dialog to exist.
 */
namespace GameUI;

/// <summary>An item that can be given to a friend.</summary>
public sealed class SendGiftItem : ListCell<BagItemInfo>
{
    public CommonItemIcon itemIcon;
    public SceneObject goSelected;

    public override void RefreshData()
    {
        Object.Name = $"{info.Data.ID}";
        itemIcon.SetItemIconData(info.Data, info.Data.NowAmount, "");
        goSelected.Active = SendGiftDialog.instance!.itemInfo == info;
    }

    public void Choose() => SendGiftDialog.instance!.SetItemInfo(info);
}
