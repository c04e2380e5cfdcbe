namespace GameUI;

/// <summary>The rewards of a result screen: fixed cells for a few, a scrolling list for more.</summary>
public sealed class RewardRow : Component
{
    const float ArrivalDelay = .05f;

    public SceneObject goSimpleItems;
    public List<RewardListItem> itemList = [];
    public SceneObject goLooplist;
    public LoopListContent scrollContent;

    List<RewardItemInfo> listReward = [];
    List<EquipInfo> equipsList = [];

    public bool IsEmpty => listReward.Count + equipsList.Count == 0;

    List<object> Entries => [.. listReward, .. equipsList];

    /// <summary>The lists are copied, so the caller may empty them.</summary>
    public void Show(List<RewardItemInfo>? rewards, List<EquipInfo>? equips)
    {
        listReward = [.. rewards ?? []];
        equipsList = [.. equips ?? []];
        goSimpleItems.Active = listReward.Count + equipsList.Count <= itemList.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goSimpleItems.Active)
            SetSimpleItems();
        else
            SetLooplist();
        CallLater(() => listReward.ForEach(line => line.OnUIGet()), ArrivalDelay);
    }

    void SetSimpleItems()
    {
        var entries = Entries;
        for (var i = 0; i < itemList.Count; i++)
            itemList[i].OnSetItemData(i, entries.ElementAtOrDefault(i));
    }

    void SetLooplist() => scrollContent.setData(Entries);
}
