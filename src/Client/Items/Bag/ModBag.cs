using System.Collections;

namespace GameClient;

/// <summary>
/// The player's inventory: one stack per item, in bags with limited slots. Changes from the server go through
/// <see cref="ApplyItemAmount"/>.
/// </summary>
public partial class ModBag : ClientModule, IEnumerable<BagItemInfo>
{
    /// <summary>The most slots that one item is shown in.</summary>
    const int MostRooms = 10_000;

    readonly OrderedDictionary<int, BagItemInfo> itemList = [];
    readonly SortedList<ItemClass, BagData> itemBags = [];
    readonly SortedList<int, BagInfo> bagList = [];
    readonly List<ItemAmount> cacheList = [];
    int nextItemIndex;

    /// <summary>In the order of the table.</summary>
    public readonly List<BagData> BagDatas = [];

    /// <summary>The item class that was last listed.</summary>
    public ItemClass currentItemClass { get; private set; }

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Bag");

    /// <summary>The stack of an item, or null.</summary>
    public BagItemInfo? this[int itemID] => itemList.GetValueOrDefault(itemID);

    /// <summary>Returns the item's stack, creating an empty one if needed. Returns null for an unknown item.</summary>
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

    /// <summary>Sorted by class, then by grade, then newest first.</summary>
    public List<BagItemInfo> GetItems(ItemClass itemClass) => [.. itemList.Values
        .Where(stack => IsShown(stack) && (itemClass == ItemClass.All || stack.Data.ItemClass == itemClass))
        .OrderByDescending(stack => stack.Data.ItemClass).ThenByDescending(stack => stack.Data.Grade).ThenByDescending(stack => stack.Index)];

    /// <summary>Sorted newest first.</summary>
    public List<BagItemInfo> GetItems(ItemType itemType) =>
        [.. itemList.Values.Where(stack => IsShown(stack) && stack.Data.ItemType == itemType).OrderByDescending(stack => stack.Index)];

    internal bool Holds(ItemType itemType)
    {
        foreach (var (_, stack) in itemList)
            if (IsShown(stack) && stack.Data.ItemType == itemType)
                return true;
        return false;
    }

    static bool IsShown(BagItemInfo stack) => stack.Data.InBag && stack.Amount != 0;

    /// <summary>Returns the items of a class split into slots.</summary>
    public List<GridBagItemInfo> GetGridItems(ItemClass itemClass)
    {
        currentItemClass = itemClass;
        var grids = new List<GridBagItemInfo>();
        foreach (var stack in GetItems(itemClass))
            for (int part = 0, rooms = Math.Min(Rooms(stack.Amount, stack.Data), MostRooms); part < rooms; part++)
                grids.Add(new(stack, grids.Count, part));
        return grids;
    }

    /// <summary>Returns the items that can be given to friends.</summary>
    public List<BagItemInfo> GetCanGiveItems() => [.. itemList.Values.Where(stack => stack.Data is { CanGive: true, InBag: true })];

    public bool HasVisableItem => itemList.Values.Any(stack => stack.Data.InBag && stack.Amount >= 1);

    public IEnumerator<BagItemInfo> GetEnumerator() => itemList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Applies the item entries of a reply, each of which starts with the item id.</summary>
    /// <param name="itemList">The rewards to show to the player; some item kinds add to it.</param>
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
        // The stacks are read before the bags, because the server has already counted the used slots.
        var stacks = json["Bag"].OptObject();
        for (var i = 0; i < stacks.Count; i++)
            AddStack(stacks[stacks.Keys[i]].AsObject());

        var rooms = json["BagRoom"].OptObject();
        foreach (var bag in itemBags.Values)
        {
            var room = rooms[bag.BagID.ToString()].OptObject();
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
        {
            var stack = new BagItemInfo(json);
            itemList.Add(id, stack);
            nextItemIndex = Math.Max(nextItemIndex, (int)stack.Index + 1);
        }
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
