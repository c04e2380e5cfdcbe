namespace GameClient;

public partial class ModBag
{
    /// <summary>Returns the slots that this amount of an item fills.</summary>
    internal static int Rooms(int amount, ItemData item) => (int)MathF.Ceiling((float)amount / item.MaxAmount);

    /// <summary>Returns the extra slots needed to add an amount to the existing stack.</summary>
    static int MoreRooms(ItemAmount item)
    {
        var held = Client.Bag[item.Data.ID]?.Amount ?? 0;
        return Rooms(held + item.Amount, item.Data) - Rooms(held, item.Data);
    }

    public int GetBagIDByType(ItemClass itemClass) => itemBags.GetValueOrDefault(itemClass)?.BagID ?? -1;
    public ItemClass GetBagTypeByID(int id) => GetBagDataByID(id)?.ItemClass ?? ItemClass.Other;

    public BagData? GetBagDataByID(int id)
    {
        foreach (var bag in itemBags.Values)
            if (bag.BagID == id)
                return bag;
        return null;
    }

    public BagInfo? GetBagInfoByID(int id) => bagList.GetValueOrDefault(id);
    public BagInfo? GetBagInfoByType(ItemClass itemClass) => GetBagInfoByID(GetBagIDByType(itemClass));
    public List<BagInfo> GetBagList() => [.. bagList.Values];

    public BagInfo? GetNotifyByName(string name) => bagList.Values.FirstOrDefault(bag => bag.Data.Name == name);

    /// <summary>Returns the slots that an item needs, or null.</summary>
    public BagRoom? CalculateRoom(ItemAmount item) =>
        GetBagInfoByType(item.Data.ItemClass) is { } bag && MoreRooms(item) is >= 1 and var rooms ? new(bag.Data.BagID, rooms) : null;

    /// <summary>Returns the slots needed in each bag. Repeated entries for an item are counted separately.</summary>
    public List<BagRoom> CalculateRooms(List<ItemAmount> list)
    {
        var rooms = new List<BagRoom>();
        foreach (var item in list)
            if (CalculateRoom(item) is { } more)
            {
                if (rooms.Find(known => known.ID == more.ID) is { } known)
                    known.Room += more.Room;
                else
                    rooms.Add(more);
            }
        return rooms;
    }

    public bool IsBagRoomEnough(ItemAmount item) => CalculateRoom(item) is not { } need || GetBagInfoByID(need.ID)!.RemainRoom >= need.Room;

    /// <summary>Whether all the items fit. Check this before requesting them from the server.</summary>
    public bool IsBagRoomsEnough(List<ItemAmount>? itemList)
    {
        var enough = true;
        CheckBagRooms(itemList, (isEnough, _, _, _) => enough = isEnough);
        return enough;
    }

    /// <param name="onDone">Called immediately with whether the items fit and the slots missing for equipment, consumables and
    /// materials. A bag with enough space reports 0 or less.</param>
    public void CheckBagRooms(List<ItemAmount>? rewards, Action<bool, int, int, int>? onDone)
    {
        var merged = new OrderedDictionary<int, ItemAmount>();
        foreach (var line in rewards ?? [])
            if (!merged.TryAdd(line.Data.ID, new(line)))
                merged[line.Data.ID].Amount += line.Amount;
        if (merged.Count == 0)
        {
            onDone?.Invoke(true, 0, 0, 0);
            return;
        }

        var (equipment, consumable, material) = (Missing(ItemClass.Equipment), Missing(ItemClass.Consumable), Missing(ItemClass.Material));
        if (equipment <= 0 && consumable <= 0 && material <= 0)
            onDone?.Invoke(true, 0, 0, 0);
        else
            onDone?.Invoke(false, equipment, consumable, material);

        int Missing(ItemClass itemClass) =>
            GetBagInfoByType(itemClass)!.Lacking(merged.Values.Where(line => line.Data.ItemClass == itemClass).Sum(MoreRooms));
    }

    /// <summary>Returns the gem price of these extra slots. A bag that can't grow so far has its free ones filled for nothing.</summary>
    public long CalculateExtend(List<BagRoom> bags, bool isGem) =>
        bags.Sum(need => GetBagInfoByID(need.ID) is { } bag ? bag.GetExtendCost(Math.Min(need.Room, bag.RoomsForSale), ItemType.Gem) : 0);

    /// <param name="itemArr">[[bag, bought slots, used slots], …]</param>
    public void ApplyBagInfo(JArray? itemArr)
    {
        for (var i = 0; i < itemArr?.Count; i++)
        {
            var entry = itemArr[i].AsArray();
            GetBagInfoByID(entry[0].AsInt())?.SetInfo(entry);
        }
    }
}
