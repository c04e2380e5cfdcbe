namespace GameUI;

/// <summary>A cell of a <see cref="LoopListContent"/>. While the player scrolls, it shows one entry after the other.</summary>
public class BaseLoopListItem : UIEffectListItem
{
    /// <summary>The place of its entry among the list's data.</summary>
    public int itemIndex = -1;

    /// <summary>The animation that the template asks for. Close: not looked at yet.</summary>
    public UIAnimationMode initMode = UIAnimationMode.Close;

    /// <summary>The list has all its cells.</summary>
    public virtual void OnStopedList() { }

    /// <summary>Shows an entry. Call the base first.</summary>
    public virtual void OnSetItemData(int index, object? obj) => itemIndex = index;

    /// <summary>The entry has changed.</summary>
    public virtual void RefreshData() { }

    /// <summary>Whether the cell opens with its animation from now on.</summary>
    public void SetEffect(bool isPlay)
    {
        if (initMode == UIAnimationMode.Close)
            initMode = mode;
        mode = isPlay ? initMode : UIAnimationMode.None;
    }
}
