namespace ZorvPlugin.Focus;

/// <summary>A control in a scroll view, which brings it into view when it gets the focus.</summary>
public class FocusScrollViewButton : FocusItem
{
    const float LeastDot = .45f, RowBonus = 1000;

    /// <summary>The cell that is scrolled into view with the control.</summary>
    public FocusScrollViewItem? mItem;

    protected override void OnStarted()
    {
        if (!mItem)
            mItem = Object.GetAbove<FocusScrollViewItem>(hidden: true);
    }

    protected override FocusItem? Row => Place.Parent ? Place.Parent.Object.GetAbove<FocusScrollViewButton>(hidden: true) : null;

    public override FocusItem? Search(Vector3 dir, List<FocusItem> list) =>
        AheadOrAside(dir, list, LeastDot) is var found && (found || dir.Y >= 0) ? found : Search(dir, list.FindAll(IsInLowerRow), 0);

    /// <summary>The next row may be so short that none of its cells lies below this one.</summary>
    bool IsInLowerRow(FocusItem item) =>
        mItem && item is FocusScrollViewButton { mItem: var cell } && cell
        && cell.Place.Parent == mItem.Place.Parent && cell.Place.LocalPosition.Y < mItem.Place.LocalPosition.Y - 1;

    /// <summary>Arrow keys stay in a row of cells.</summary>
    protected override float Bonus(FocusItem item, float nearness)
    {
        if (item is not FocusScrollViewButton cell)
            return base.Bonus(item, float.MaxValue);
        if (cell.mItem)
            return mItem && cell.mItem.Place.Parent == mItem.Place.Parent ? RowBonus : LineBonus;
        Log.Error($"FocusScrollViewButton : {item.Object.Name} ViewItem is NULL", this);
        return 0;
    }

    public override void OnFocused()
    {
        base.OnFocused();
        if (mItem)
            mItem.UpdatePos();
    }

    public override void OnLostFocuse()
    {
        base.OnLostFocuse();
        if (mItem)
            mItem.Stop();
    }
}
