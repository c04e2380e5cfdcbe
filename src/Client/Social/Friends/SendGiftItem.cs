namespace GameUI;

/// <summary>An item that can be given to a friend.</summary>
public sealed class SendGiftItem : BaseLoopListItem
{
    public CommonItemIcon itemIcon;
    public SceneObject goSelected;

    BagItemInfo data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (BagItemInfo)obj!;
        RefreshData();
    }

    public override void RefreshData()
    {
        Object.Name = $"{data.Data.ID}";
        itemIcon.SetItemIconData(data.Data, data.Data.NowAmount, "");
        goSelected.Active = SendGiftDialog.instance!.itemInfo == data;
    }

    public void Choose() => SendGiftDialog.instance!.SetItemInfo(data);
}
