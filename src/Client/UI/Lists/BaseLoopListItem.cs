namespace GameUI;

/// <summary>A cell of a <see cref="LoopListContent"/>. While the player scrolls, it shows one entry after the other.</summary>
public class BaseLoopListItem : UIEffectListItem
{
    /// <summary>The index of the cell's entry in the list's data.</summary>
    public int itemIndex = -1;

    /// <summary>The animation mode of the template. The value Close means that it has not been read yet.</summary>
    public UIAnimationMode initMode = UIAnimationMode.Close;

    /// <summary>Called when the list has built all its cells.</summary>
    public virtual void OnStopedList() { }

    /// <summary>Shows an entry. Call the base first.</summary>
    public virtual void OnSetItemData(int index, object? obj)
    {
        itemIndex = index;
        TakeEntry(obj);
    }

    /// <summary>For <see cref="ListCell{T}"/> alone. Scripts can't replace methods of a generic class, but that one above in each kind of cell.</summary>
    private protected virtual void TakeEntry(object? entry) { }

    /// <summary>Called when the entry has changed.</summary>
    public virtual void RefreshData() { }

    /// <summary>Whether the cell opens with its animation from now on.</summary>
    public void SetEffect(bool isPlay)
    {
        if (initMode == UIAnimationMode.Close)
            initMode = mode;
        mode = isPlay ? initMode : UIAnimationMode.None;
    }
}
