namespace GameUI;

/// <summary>A result screen with a row of rewards: fixed cells for a few, a scrolling list for more. See <c>UI/Parts/RewardRow</c>.</summary>
public abstract class RewardBoard : DialogUI
{
    const float ArrivalDelay = .05f;

    public SceneObject goSimpleItems;
    public List<RewardListItem> itemList = [];
    public SceneObject goLooplist;
    public LoopListContent scrollContent;

    protected List<RewardItemInfo> listReward = [];
    protected List<EquipInfo> equipsList = [];

    /// <summary>The rewards of this opening have not introduced themselves yet.</summary>
    bool isShowOnGet = true;

    List<object> Entries => [.. listReward, .. equipsList];

    /// <summary>The lists are copied, so the caller may empty them.</summary>
    protected void ShowRewards(List<RewardItemInfo>? rewards, List<EquipInfo>? equips)
    {
        listReward = [.. rewards ?? []];
        equipsList = [.. equips ?? []];
        goSimpleItems.Active = listReward.Count + equipsList.Count <= itemList.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goSimpleItems.Active)
            SetSimpleItems();
        else
            SetLooplist();
        if (isShowOnGet)
            CallLater(() => listReward.ForEach(line => line.OnUIGet()), ArrivalDelay);
        isShowOnGet = false;
    }

    public void SetSimpleItems()
    {
        var entries = Entries;
        for (var i = 0; i < itemList.Count; i++)
            itemList[i].OnSetItemData(i, entries.ElementAtOrDefault(i));
    }

    public void SetLooplist() => scrollContent.setData(Entries);

    public override void HideUI()
    {
        isShowOnGet = true;
        base.HideUI();
    }
}
