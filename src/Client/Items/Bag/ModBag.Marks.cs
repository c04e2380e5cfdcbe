/*
 * Remembers on this device which new items the player has seen, and holds the red dots for them.
 * GetLocalReadInfo fills one list for each of the three item classes from its own JSON file, and
 * the save methods write a whole list back under the same name.
 */
namespace GameClient;

public partial class ModBag
{
    /// <summary>The bag's red dot and its three children.</summary>
    public readonly NotifyMark NotifyMark = new(), NewMaterialItemNotify = new(), NewConsumableItemNotify = new(), NewEquipNotify = new();

    /// <summary>Whether the player has seen each new item.</summary>
    public readonly OrderedDictionary<string, bool> EquipReadList = [], MatReadList = [], ConsumableReadList = [];

    /// <summary>Returns the red dot for new items in a bag.</summary>
    public NotifyMark? GetNotify(BagInfo bag) => bag.Data.ItemClass switch
    {
        ItemClass.Material => NewMaterialItemNotify,
        ItemClass.Consumable => NewConsumableItemNotify,
        ItemClass.Equipment => NewEquipNotify,
        _ => null,
    };

    public void GetLocalReadInfo()
    {
        // The names must match those in the save methods, or the marks are not found again.
        Load("Equips", EquipReadList);
        Load("Consumable", ConsumableReadList);
        Load("Material", MatReadList);
    }

    public void SaveEquipReadInfo() => Save("Equips", EquipReadList);
    public void SaveMatReadInfo() => Save("Material", MatReadList);
    public void SaveConsumableReadInfo() => Save("Consumable", ConsumableReadList);

    static void Load(string name, OrderedDictionary<string, bool> marks)
    {
        // Without a file the list stays as it is.
        if (!CacheFile.Read("Readable/" + name, out var text))
            return;
        try
        {
            var entries = JArray.Parse(text);
            // Add throws on a repeated ReadID, so the lists must be empty before loading.
            for (var i = 0; i < entries.Count; i++)
                marks.Add(entries[i]["ReadID"].OptString(), entries[i]["Readed"].OptBool(false));
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            // A damaged file does not stop the caller: entries read before the bad one are kept,
            // the rest are skipped.
            Log.Exception(e);
        }
    }

    static void Save(string name, OrderedDictionary<string, bool> marks) => CacheFile.Save(
        "Readable/" + name, JArray.From(marks, mark => new JObject { ["ReadID"] = mark.Key, ["Readed"] = mark.Value }).ToString());
}
