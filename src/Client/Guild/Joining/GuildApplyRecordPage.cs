namespace GameUI;

/// <summary>The join requests on the management menu. Answered ones stay listed until the next load.</summary>
public sealed class GuildApplyRecordPage : GuildView, IUpToDate
{
    public LoopListContent scrollContent;
    public SceneObject goEmpty;
    public SceneObject goAcceptAll;
    public SceneObject goRefuseAll;

    static GuildInfo Guild => Client.Me.Guild!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, OnRequest, EventEnum.Guild_OnRequest);
        UpdateGuildList();
    }

    protected override void Show(GuildInfo guild)
    {
        goAcceptAll.Active = goRefuseAll.Active = guild.IsOfficer;
        goEmpty.Active &= guild.IsOfficer;
        scrollContent.RefreshItemData(); // The row of an answered request may have moved while the question was open.
    }

    void OnRequest(EventEnum type, object[] args) => UpdateGuildList();

    /// <summary>Only officers may see the requests. Others have been told so when the page was opened.</summary>
    void IUpToDate.ShowChanges()
    {
        if (Client.Me.Guild is { IsOfficer: true })
            UpdateGuildList();
    }

    public void UpdateGuildList() => Client.Me.Guild?.GetRequestJoinList((state, list) =>
    {
        if (GuildCallBackMsg.Passes(state) && this)
            SetItemListInfo(list);
    });

    public void SetItemListInfo(List<GuildRequestJoin> list)
    {
        list.Sort((left, right) => right.Time.CompareTo(left.Time));
        // The rows get a copy, because answering a request removes it from the guild's list.
        scrollContent.Refill(list.ToList());
        goEmpty.Active = list.Count == 0;
    }

    public void AcceptAllJoin()
    {
        if (!Guild.IsOfficer)
            TextTip.Show("您没有权限同意别人加入帮会");
        else if (Guild.Members.Count >= Guild.MembersLimit)
            TextTip.Show("帮会满员");
        else
            Guild.AcceptAllJoin(OnAnswered);
    }

    public void RefuseAllJoin()
    {
        if (Guild.IsOfficer)
            Guild.RefuseAllJoin(OnAnswered);
        else
            TextTip.Show("您没有权限拒绝别人加入帮会");
    }

    void OnAnswered(GuildOperationState state)
    {
        if (state == GuildOperationState.OK && this)
            UpdateGuildList();
    }
}
