namespace GameUI;

/// <summary>A candidate of <see cref="SelectItemDialog"/>.</summary>
public sealed class CommonSelectItemIcon : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon Icon;

    public ItemData data { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (ItemData)obj!;
        Icon.SetItemIconData(data, data.NowAmount, "");
    }

    public void OnPointerClick(PointerEvent e)
    {
        SelectItemDialog.instance?.OnSelectItem(data);
    }
}
