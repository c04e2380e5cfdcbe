namespace GameUI;

/// <summary>Something that a map may drop. A tap opens its tip.</summary>
public sealed class DropItemIcon : Component, IPointerClick
{
    public CommonItemIcon itemIcon;
    public SceneObject? goBossTag;

    DropItemData? data;

    public void SetItemIconData(DropItemData data)
    {
        this.data = data;
        itemIcon.SetItemIconData(data.Item, 0, "");
        if (goBossTag)
            goBossTag.Active = data.IsBossDrop;
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(data?.Item);
}
