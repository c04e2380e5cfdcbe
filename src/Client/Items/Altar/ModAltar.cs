namespace GameClient;

/// <summary>The altars at which the player draws heroes, soul stones and materials.</summary>
public class ModAltar : ClientModule
{
    readonly Dictionary<int, AltarInfo> altarList = [];
    readonly OrderedDictionary<int, AltarItemData> altarItemList = [];

    /// <summary>Lit while an altar has a free draw.</summary>
    public NotifyMark NotifyMark { get; } = new();

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Altar");

    public AltarInfo? this[int altarID] => altarList.GetValueOrDefault(altarID);

    /// <summary>In the order of the altar screen.</summary>
    public List<AltarInfo> GetAllAltars() => [.. altarList.Values.OrderBy(altar => altar.Data.Index)];

    public AltarItemData? GetAltarItem(int altarItemID) => altarItemList.GetValueOrDefault(altarItemID);
    public IEnumerable<AltarItemData> GetAltarItemEnumrator() => altarItemList.Values;

    /// <summary>Asks the server for the free draws of every altar.</summary>
    public void RefreshAllAltars(Action<bool>? onDone)
    {
        foreach (var altar in altarList.Values)
            altar.GetFreeState(null);
        Client.DataPack.AddCallBack(onDone);
    }

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        foreach (var row in db.Rows("Altar"))
        {
            var altar = new AltarInfo(new(row));
            altar.NotifyMark.SetParentNotify(NotifyMark);
            altarList.Add(altar.Data.ID, altar);
        }
        foreach (var row in db.Rows("AltarItem"))
        {
            var prize = new AltarItemData(row);
            altarItemList.Add(prize.ID, prize);
            var sources = prize.Item.GetWayInfo.DroppedAltars;
            if (!sources.Contains(prize.Altar.Data.ID))
                sources.Add(prize.Altar.Data.ID);
        }
    }

    public override void CheckNotify()
    {
        foreach (var altar in altarList.Values)
            altar.Update();
    }

    /// <summary>Lets the wait for a free draw begin now when a clock that was ahead had dated the last one.</summary>
    public override void OnClockSet()
    {
        foreach (var altar in altarList.Values)
            altar.LastFreeTime = Math.Min(altar.LastFreeTime, Client.System.NowTimeStamp);
    }
}
