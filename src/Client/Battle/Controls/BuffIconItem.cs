namespace GameUI;

/// <summary>A buff as the cell of a list.</summary>
public class BuffIconItem : BaseLoopListItem
{
    public BuffIcon Icon;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is BuffInfo info)
            Icon.SetData(info);
    }
}
