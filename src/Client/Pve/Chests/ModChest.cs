namespace GameClient;

/// <summary>The kinds of chests, their contents, and the fields in which they wait to be opened.</summary>
public class ModChest : ClientModule
{
    public readonly NotifyMark NotifyMark = new();

    readonly OrderedDictionary<int, ChestData> chestList = [];
    readonly OrderedDictionary<int, ChestFieldInfo> chestFieldList = [];
    readonly OrderedDictionary<int, ChestItemData> chestItemList = [];

    public IReadOnlyDictionary<int, ChestData> ChestDic => chestList;
    public IReadOnlyDictionary<int, ChestFieldInfo> ChestFieldDic => chestFieldList;

    public ChestFieldInfo? this[int fieldID] => chestFieldList.GetValueOrDefault(fieldID);

    /// <summary>Whether the bag holds a chest of any kind.</summary>
    public bool IsChestNotify
    {
        get
        {
            foreach (var (_, chest) in chestList)
                if (chest.Item.NowAmount >= 1)
                    return true;
            return false;
        }
    }

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Chest");
    public ChestData? GetChest(int chestId) => chestList.GetValueOrDefault(chestId);
    public BagItemInfo? GetChestInBag(ChestData? chest) => chest == null ? null : Client.Bag.AcquireItemInfo(chest.Item.ID);
    public IEnumerable<ChestItemData> GetChestItemEnumrator() => chestItemList.Values;

    /// <summary>Asks the server what lies in each field; the login state does not tell.</summary>
    public void RefreshAllChests(Action<bool>? onDone)
    {
        foreach (var field in chestFieldList.Values)
            field.Refresh(null);
        Client.DataPack.AddCallBack(onDone);
    }

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        db.Read("Chest", chestList, row => new(row));
        foreach (var row in db.Rows("ChestField"))
        {
            var field = new ChestFieldInfo(new(row));
            field.NotifyMark.SetParentNotify(NotifyMark);
            chestFieldList.Add(field.Data.ID, field);
        }
        db.Read("ChestItem", chestItemList, row => new(row));
    }

    public override void InitInfo(JObject json)
    {
        foreach (var field in chestFieldList.Values)
            field.Data.Checker.Enabled = true;
    }

    public override void CheckNotify()
    {
        foreach (var field in chestFieldList.Values)
            field.Update();
    }

    /// <summary>Lets chests that were put in by a clock that was ahead wait from now on.</summary>
    public override void OnClockSet()
    {
        foreach (var field in chestFieldList.Values)
            field.StartTime = Math.Min(field.StartTime, Client.System.NowTimeStamp);
    }

    public override void ResetData()
    {
        foreach (var field in chestFieldList.Values)
            field.Data.Checker.Enabled = false;
        base.ResetData();
    }
}
