namespace GameUI;

/// <summary>A cell whose list holds entries of one kind. It fills its controls from <see cref="info"/> in <see cref="BaseLoopListItem.RefreshData"/>.</summary>
public abstract class ListCell<T> : BaseLoopListItem
{
    /// <summary>The entry that the cell shows.</summary>
    public T info { get; private set; }

    private protected override void TakeEntry(object? entry)
    {
        info = (T)entry!;
        RefreshData();
    }
}
