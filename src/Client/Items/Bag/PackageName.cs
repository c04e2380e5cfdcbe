namespace GameUI;

/// <summary>The bag's entry of the main menu, with a mark while one of the bags is full.</summary>
public sealed class PackageName : FunctionName
{
    /// <summary>Equipment takes and frees rooms without changing an item's amount.</summary>
    static readonly EventEnum[] RoomEvents = [EventEnum.Item_AmountChange, EventEnum.Bag_ExtendBags, EventEnum.Equip_DefuseEquip];

    public SceneObject goFull;

    public override SystemFunc? GetSystemFunc() => Client.Bag.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Bag.NotifyMark;

    public void Show() => PackageBoard.Show(null);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        RefreshFull();
        Client.EventMgr.Listen(this, OnRoomsChange, RoomEvents);
    }

    void OnRoomsChange(EventEnum type, params object[] args) => RefreshFull();

    public void RefreshFull() => goFull.Active = Client.Bag.GetBagList().Exists(bag => bag.RemainRoom < 1);
}
