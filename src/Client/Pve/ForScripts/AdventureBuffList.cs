namespace GameUI;

/// <summary>Lists what the campaign's team brings into a fight, without a way to fold it.</summary>
public sealed class AdventureBuffList : Component
{
    public Place BuffList;

    public bool HasBuff { get; private set; }

    protected override void OnCreated() => Client.EventMgr.Listen(this, OnVipLevelUp, EventEnum.Player_VIPLevelUp);
    protected override void OnStarted() => RefreshBuffList();

    void OnVipLevelUp(EventEnum type, object[] args) => RefreshBuffList();

    public void RefreshBuffList() => HasBuff = BuffIcons.Fill(BuffList, Client.Campaign.Team);
}
