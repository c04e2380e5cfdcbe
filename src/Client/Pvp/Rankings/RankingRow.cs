namespace GameUI;

/// <summary>A row of a board whose list holds entries of one kind. It fills its controls from <see cref="data"/> in <see cref="BaseLoopListItem.RefreshData"/>.</summary>
public abstract class RankingRow<T> : BaseRankingItem
{
    /// <summary>The entry that the row shows.</summary>
    protected T data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (T)obj!;
        RefreshData();
    }
}
