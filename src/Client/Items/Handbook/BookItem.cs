namespace GameUI;

/// <summary>An entry of the handbook.</summary>
public sealed class BookItem : BaseLoopListItem
{
    public CommonItemIcon itemIcon;

    public ItemData data { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (ItemData)obj!;
        SetItemData();
    }

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        Object.Name = $"{data.ID}";
        itemIcon.SetItemIconData(data, null, "");
    }
}
