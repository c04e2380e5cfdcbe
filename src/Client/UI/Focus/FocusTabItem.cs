namespace ZorvPlugin.Focus;

/// <summary>The tab of a page that lies below. Down leads to the page's first choice, wherever on the page that is.</summary>
public sealed class FocusTabItem : FocusItem
{
    public override FocusItem Get(FocusDirType dir, List<FocusItem>? list)
    {
        var found = base.Get(dir, list);
        var first = dir == FocusDirType.Down ? list?.Find(item => item.Root == Root && item.IsActive && FirstChoice.Of(item) == FirstChoice.Worth.Named) : null;
        return first ? first : found;
    }
}
