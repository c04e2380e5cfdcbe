/*
 * Consults its own lists only if candidates were passed, the side is not blocked and the single
 * neighbour is missing or inactive; in other cases, or when no entry is active, the base class
 * decides.
 */
namespace ZorvPlugin.Focus;

/// <summary>Has several neighbours on a side: the first that can have the focus gets it.</summary>
public class FocusItemMulti : FocusItem
{
    public List<FocusItem> Lefts = [], Rights = [], Ups = [], Downs = [];

    public override FocusItem Get(FocusDirType dir, List<FocusItem>? list)
    {
        if (list is null || IsBlocked(dir) || Neighbour(dir) is var neighbour && neighbour && neighbour.IsActive)
            return base.Get(dir, list);
        var found = FindTheItem(dir switch
        {
            FocusDirType.Left => Lefts,
            FocusDirType.Right => Rights,
            FocusDirType.Up => Ups,
            _ => Downs,
        });
        if (!found)
            return base.Get(dir, list);
        ReleaseFirst();
        return found;
    }

    /// <summary>
    /// List order is priority: if the first entry is missing or inactive, the second is tried.
    /// </summary>
    public FocusItem? FindTheItem(List<FocusItem> list)
    {
        foreach (var item in list)
            if (item && item.IsActive)
                return item;
        return null;
    }
}
