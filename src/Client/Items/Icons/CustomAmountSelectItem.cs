namespace GameUI;

/// <summary>A candidate of <see cref="CustomAmountSelectItemDialog"/>.</summary>
public sealed class CustomAmountSelectItem : BaseLoopListItem, IPointerClick
{
    public CommonItemIcon Icon;

    public ItemAmount data { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (ItemAmount)obj!;
        Icon.SetItemIconData(data.Data, data.Amount, "");
    }

    public void OnPointerClick(PointerEvent e)
    {
        CustomAmountSelectItemDialog.instance?.OnSelectItem(data.Data);
    }
}
