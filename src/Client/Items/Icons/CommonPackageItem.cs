/*
 * Draws an ItemAmount through CommonItemIcon and keeps it together with the owner's callback. A
 * tap passes that same ItemAmount back, and ResumItem refreshes the icon.
 */
namespace GameUI;

/// <summary>An item on a screen that reports taps to its owner.</summary>
public class CommonPackageItem : BaseItem, IPointerClick
{
    public CommonItemIcon itemIcon;

    ItemAmount? item;
    Action<ItemAmount>? OnClick;

    public void SetData(ItemAmount item, Action<ItemAmount>? OnClick)
    {
        this.item = item;
        this.OnClick = OnClick;
        itemIcon.SetItemIconData(item.Data, item.Amount, "");
    }

    public override void ResumItem(Action? onDone = null)
    {
        base.ResumItem(onDone);
        itemIcon.RefreshData();
    }

    public void OnPointerClick(PointerEvent e)
    {
        // Taps before SetData, or with a null callback, do nothing.
        if (item != null)
            OnClick?.Invoke(item);
    }
}
