/*
 * Answers an arrow key with the next item. The direction's own neighbour wins if it is active,
 * even when an except list names it; otherwise the list is searched without that direction's
 * exceptions.
 */
namespace ZorvPlugin.Focus;

/// <summary>Leaves out some controls when an arrow key looks for the next one.</summary>
public class FocusItemWithExcept : FocusItem
{
    public List<FocusItem> LeftExcept = [], RightExcept = [], UpExcept = [], DownExcept = [];

    public override FocusItem Get(FocusDirType dir, List<FocusItem>? list)
    {
        if (list is null || IsBlocked(dir))
            return this;
        if (Neighbour(dir) is var neighbour && neighbour && neighbour.IsActive)
            return neighbour;
        var found = Search(dir, Except(list, dir switch
        {
            FocusDirType.Left => LeftExcept,
            FocusDirType.Right => RightExcept,
            FocusDirType.Up => UpExcept,
            _ => DownExcept,
        }));
        ReleaseFirst();
        return found;
    }

    /// <summary>
    /// Both branches build a new list, so the caller's list stays unchanged.
    /// </summary>
    public List<FocusItem> Except(List<FocusItem> list, List<FocusItem>? except) =>
        except is null ? [.. list] : list.FindAll(item => !except.Contains(item));
}
