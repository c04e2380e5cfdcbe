namespace GameUI;

/// <summary>The places where an item can be won. A few stand in fixed rows, more in a list that scrolls.</summary>
public sealed class GetWayContent : Component
{
    public SceneObject goEmpty;
    public SceneObject goSimpleList;
    public SceneObject goLoopList;
    public List<ItemGetWayListItem> GetWayList = [];
    public LoopListContent loopGetWayList;

    /// <summary>The height that the fixed rows leave free below them.</summary>
    public float FreeHeight => goSimpleList.Active ? GetWayList.Where(row => !row.Object.Active).Sum(row => row.Object.Rect!.Height) : 0;

    public void SetData(List<IItemGetWay>? _getWayList)
    {
        if (_getWayList is not { Count: var count })
            return;
        goEmpty.Active = count == 0;
        goLoopList.Active = count > GetWayList.Count;
        goSimpleList.Active = !goEmpty.Active && !goLoopList.Active;
        if (goLoopList.Active)
        {
            loopGetWayList.setData(_getWayList);
            return;
        }
        for (var i = 0; i < GetWayList.Count; i++)
        {
            GetWayList[i].Object.Active = i < count;
            if (i < count)
                GetWayList[i].SetData(_getWayList[i]);
        }
    }

    public void RefreshData()
    {
        foreach (var row in GetWayList)
            row.Refresh();
        loopGetWayList.RefreshItemData();
    }
}
