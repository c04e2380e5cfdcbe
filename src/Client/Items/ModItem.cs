using System.Collections;

namespace GameClient;

/// <summary>All item definitions.</summary>
public class ModItem : ClientModule, IEnumerable<ItemData>
{
    readonly OrderedDictionary<int, ItemData> itemList = [];

    public readonly SortedList<int, ItemGradeData> Grades = [];

    /// <summary>Null when there is no such item.</summary>
    public ItemData? this[int itemID] => itemList.GetValueOrDefault(itemID);

    /// <summary>The first item of a kind.</summary>
    public ItemData? FindItemByType(ItemType itemType)
    {
        foreach (var (_, item) in itemList)
            if (item.ItemType == itemType)
                return item;
        return null;
    }

    public List<ItemData> GetItems(ItemType itemType) => [.. itemList.Values.Where(item => item.ItemType == itemType)];

    public List<ItemData> GetItems(ItemClass itemClass) =>
        [.. itemList.Values.Where(item => itemClass == ItemClass.All || item.ItemClass == itemClass)];

    /// <summary>Returns the items of a handbook tab, sorted by grade.</summary>
    public List<ItemData> GetItemsInBook(EquipmentType itemClass) => [.. itemList.Values
        .Where(item => item.InBook && (itemClass == EquipmentType.All || item.KindInBook == itemClass)).OrderBy(item => item.Grade)];

    public IEnumerator<ItemData> GetEnumerator() => itemList.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Creates the subclass named after the item type, if there is one.</summary>
    public static ItemData CreateItemData(ItemType itemType, SqliteDataReader reader)
    {
        var type = typeof(ItemData).Assembly.GetType($"GameClient.{itemType}");
        return type?.IsSubclassOf(typeof(ItemData)) == true ? (ItemData)Activator.CreateInstance(type, reader)! : new(reader);
    }

    public override void InitData(DbAccess db)
    {
        db.Read("ItemGrade", Grades, row => new(row), "Grade");
        db.Read("Item", itemList, row => CreateItemData((ItemType)row.GetValue<int>("ItemType"), row));
        Client.DataPack.RegisterRPC("Item.ChangeAmount", OnRPCChangeAmount);

        foreach (var row in db.Rows("RewardBox"))
            if (this[row.GetValue<int>("ItemID")] is { } item && this[row.GetValue<int>("ID")] is { } box
                && !item.GetWayInfo.DroppedRewardBoxs.Contains(box))
                item.GetWayInfo.DroppedRewardBoxs.Add(box);
    }

    /// <summary>Handles a server push of [item, new amount, reason]. Gold also carries the time at which it was counted.</summary>
    public void OnRPCChangeAmount(JArray arr)
    {
        var id = arr[0].AsInt();
        if (this[id] is { } item)
        {
            if (item.ItemType == ItemType.RewardGold)
                Client.Me.Gold.SetValue(arr[1][0].AsLong(), arr[1][1].AsLong());
            else
                item.SetAmount(arr[1].AsInt(), null);
        }
        Client.EventMgr.SendEvent(EventEnum.Item_RPCChangeAmount, id, arr[2].AsInt());
    }
}
