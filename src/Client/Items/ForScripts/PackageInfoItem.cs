namespace GameUI;

/// <summary>The list cell of one item of a gift package.</summary>
public sealed class PackageInfoItem : BaseLoopListItem
{
    public CommonItemIcon icon;

    public ItemAmount? info { get; private set; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj == null)
            Log.Error("获取礼包信息出错！");
        if (obj is not ItemAmount item)
            return;
        info = item;
        icon.SetItemIconData(item.Data, item.Amount, "x");
    }
}
