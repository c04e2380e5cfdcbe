using GameUI;

namespace GameClient;

/// <summary>A box that may hold the item. A tap shows the box's own tip.</summary>
public sealed class ItemGetWayRewardBox(ItemData box) : IItemGetWay
{
    public readonly ItemData Data = box;

    public SpriteData GetIcon() => Data.Icon.Content;
    public string GetName() => Data.Name;
    public bool ShowGreenPoint() => false;

    public void BtnClick()
    {
        UI.Dialog.CloseDialog(UIType.Dialog_ItemInfoTip);
        ItemInfoTipDialog.Show(Data);
    }
}
