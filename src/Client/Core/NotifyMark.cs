namespace GameClient;

/// <summary>
/// A red dot that tells the player that something is waiting. Marks form a tree in which a parent is lit while any child is, so a lit
/// leaf lights the whole path from the main screen.
/// </summary>
public sealed class NotifyMark
{
    Action<bool>? changed;

    /// <summary>The children that <see cref="SubNotifyCount"/> counts. One that <see cref="CleanSub"/> has forgotten must not be taken off again.</summary>
    List<NotifyMark>? litChildren;

    public bool IsNotify { get; private set; }

    /// <summary>Every change is reported to all parents.</summary>
    public List<NotifyMark?> ParentMarks { get; private set; } = [];

    /// <summary>How many marks below are lit.</summary>
    public int SubNotifyCount { get; private set; }

    /// <summary>A new listener is told the present state at once.</summary>
    public event Action<bool> OnChange
    {
        add
        {
            changed += value;
            value(IsNotify);
        }
        remove => changed -= value;
    }

    /// <summary>Returns a new mark that lights the others with it.</summary>
    internal static NotifyMark Below(params ReadOnlySpan<NotifyMark?> parents)
    {
        var mark = new NotifyMark();
        foreach (var parent in parents)
            mark.SetParentNotify(parent);
        return mark;
    }

    public void ChangeNotify(bool isNotify)
    {
        if (IsNotify == isNotify)
            return;
        IsNotify = isNotify;
        for (var i = 0; i < ParentMarks.Count; i++)
            ParentMarks[i]?.Count(this);
        changed?.Invoke(isNotify);
    }

    public void SetParentNotify(NotifyMark? parent)
    {
        if (ParentMarks.Contains(parent))
            return;
        ParentMarks.Add(parent);
        if (IsNotify)
            parent?.Count(this);
    }

    void Count(NotifyMark child)
    {
        litChildren ??= [];
        if (child.IsNotify == litChildren.Contains(child))
            return;
        if (child.IsNotify)
            litChildren.Add(child);
        else
            litChildren.Remove(child);
        OnSubNotifyChange(child.IsNotify);
    }

    /// <summary>Called when a child mark is lit or cleared.</summary>
    public void OnSubNotifyChange(bool notify)
    {
        SubNotifyCount += notify ? 1 : -1;
        ChangeNotify(SubNotifyCount > 0);
    }

    /// <summary>Clears the count of lit children, before the children are replaced.</summary>
    public void CleanSub()
    {
        litChildren?.Clear();
        SubNotifyCount = 0;
        ChangeNotify(false);
    }

    /// <summary>Clears the mark and detaches it from its parents and listeners.</summary>
    public void Reset()
    {
        CleanSub();
        ParentMarks = [];
        changed = null;
    }

    public static implicit operator bool(NotifyMark? mark) => mark is { IsNotify: true };
}
