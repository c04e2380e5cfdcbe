namespace GameUI;

/// <summary>A tap opens the tip of the item or the piece of equipment that its icon shows.</summary>
public sealed class ShowItemInfoTipButton : Component, IPointerClick
{
    /// <summary>When it is not set, the icon on the same object.</summary>
    public CommonItemIcon? icon;
    public CommonEquipIcon? equip;

    protected override void OnCreated()
    {
        if (!icon)
            icon = Object.Get<CommonItemIcon>();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (icon)
            ItemInfoTipDialog.Show(icon.data);
        else if (equip && equip.Info is { } piece)
            EquipInfoTipDialog.Show(piece);
    }
}
