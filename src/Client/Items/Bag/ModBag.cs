using System.Collections;
using System.Globalization;

namespace GameClient;

/// <summary>
/// What the player holds: a stack for each item, in bags with a number of rooms. What the server gives and takes goes through
/// <see cref="ApplyItemAmount"/>.
/// </summary>
public partial class ModBag : ClientModule, IEnumerable<BagItemInfo>
{
    readonly OrderedDictionary<int, BagItemInfo> itemList = [];
    readonly SortedList<ItemClass, BagData> itemBags = [];
    readonly SortedList<int, BagInfo> bagList = [];
    readonly List<ItemAmount> cacheList = [];
    int nextItemIndex;

    /// <summary>In the order of the table.</summary>
    public readonly List<BagData> BagDatas = [];

    /// <summary>As last listed.</summary>
    public ItemClass currentItemClass { get; private set; }

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Bag");

    /// <summary>The stack of an item, or none.</summary>
    public BagItemInfo? this[int itemID] => itemList.GetValueOrDefault(itemID);

    /// <summary>The stack of an item, an empty one when the player holds none. There is none for an unknown item.</summary>
    public BagItemInfo? AcquireItemInfo(int itemID)
    {
        if (this[itemID] is { } known)
            return known;
        if (Client.Item[itemID] == null)
            return null;
        var made = new BagItemInfo(itemID, 0, NextItemIndex(), null);
        itemList.Add(itemID, made);
        return made;
    }

    public void AddItem(int itemID, int amount) => AcquireItemInfo(itemID)?.ChangeAmount(amount);
    public void RemoveItem(int itemID) => itemList.Remove(itemID);
    public int NextItemIndex() => nextItemIndex++;

    public BagItemInfo? FindItemByType(ItemType itemType)
    {
        foreach (var (_, stack) in itemList)
            if (stack.Data.ItemType == itemType)
                return stack;
        return null;
    }

    public bool CheckCashTicket(int amount) => FindItemByType(ItemType.CashTicket) is { } tickets && tickets.Amount >= amount;

    /// <summary>The best first, and of those the latest.</summary>
    public List<BagItemInfo> GetItems(ItemClass itemClass) => [.. itemList.Values
        .Where(stack => IsShown(stack) && (itemClass == ItemClass.All || stack.Data.ItemClass == itemClass))
        .OrderByDescending(stack => stack.Data.ItemClass).ThenByDescending(stack => stack.Data.Grade).ThenByDescending(stack => stack.Index)];

    /// <summary>The latest first.</summary>
    public List<BagItemInfo> GetItems(ItemType itemType) =>
        [.. itemList.Values.Where(stack => IsShown(stack) && stack.Data.ItemType == itemType).OrderByDescending(stack => stack.Index)];

    static bool IsShown(BagItemInfo stack) => stack.Data.InBag && stack.Amount != 0;

    /// <summary>The same, room by room.</summary>
    public List<GridBagItemInfo> GetGridItems(ItemClass itemClass)
    {
        currentItemClass = itemClass;
        var grids = new List<GridBagItemInfo>();
        foreach (var stack in GetItems(itemClass))
            for (var part = 0; part < Rooms(stack.Amount, stack.Data); part++)
                grids.Add(new(stack, grids.Count, part));
        return grids;
    }

    /// <summary>What friends can get.</summary>
    public List<BagItemInfo> GetCanGiveItems() => [.. itemList.Values.Where(stack => stack.Data is { CanGive: true, InBag: true })];

    public bool HasVisableItem => itemList.Values.Any(stack => stack.Data.InBag && stack.Amount >= 1);

    public IEnumerator<BagItemInfo> GetEnumerator() => itemList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Takes over the entries of an answer, each led by its item.</summary>
    /// <param name="itemList">What the player will be shown as received; some kinds add to it.</param>
    public void ApplyItemAmount(JArray? itemArr, List<RewardItemInfo>? itemList)
    {
        if (itemArr == null)
            return;
        itemList ??= [];
        Client.Me.BeforeAddExp();
        for (var i = 0; i < itemArr.Count; i++)
        {
            var entry = itemArr[i].AsArray();
            Client.Item[entry[0].AsInt()]?.Sync(entry, itemList);
        }
        Client.Me.AfterAddExp();
    }

    public override void InitData(DbAccess db)
    {
        BagDatas.Clear();
        foreach (var row in db.Rows("Bag"))
        {
            var bag = new BagData(row);
            BagDatas.Add(bag);
            itemBags.Add(bag.ItemClass, bag);
        }
        NewConsumableItemNotify.SetParentNotify(NotifyMark);
        NewMaterialItemNotify.SetParentNotify(NotifyMark);
        NewEquipNotify.SetParentNotify(NotifyMark);
    }

    public override void InitInfo(JObject json)
    {
        // Before there are bags: the server has counted the rooms.
        var stacks = json["Bag"].OptObject();
        for (var i = 0; i < stacks.Count; i++)
            AddStack(stacks[stacks.Keys[i]].AsObject());

        var rooms = json["BagRoom"].OptObject();
        foreach (var bag in itemBags.Values)
        {
            var room = rooms[bag.BagID.ToString(CultureInfo.InvariantCulture)].OptObject();
            bagList[bag.BagID] = new(room["ExtendRoom"].OptInt(0), room["UseRoom"].OptInt(0), bag);
        }

        if (json["CacheData"].OptObject()["BagCache"].OptObject()["Items"] is JArray cache)
            ApplyBagCache(cache);
    }

    void AddStack(JObject json)
    {
        var (id, amount) = (json["ID"].AsInt(), json["Amount"].AsInt());
        if (amount < 1)
            return;
        if (this[id] is { } known)
            known.SetAmount(amount, null);
        else if (Client.Item[id] != null)
            itemList.Add(id, new(json));
    }

    public override void ResetData()
    {
        itemBags.Clear();
        bagList.Clear();
        MatReadList.Clear();
        ConsumableReadList.Clear();
        foreach (var mark in (NotifyMark[])[NotifyMark, NewConsumableItemNotify, NewMaterialItemNotify, NewEquipNotify])
            mark.Reset();
    }

    public override void ResetInfo()
    {
        itemList.Clear();
        cacheList.Clear();
        EquipReadList.Clear();
        MatReadList.Clear();
        ConsumableReadList.Clear();
        nextItemIndex = 0;
    }
}
