/*
 * Holds the avatars, frames and titles the player can choose from, and marks them as unread when
 * items change. Each collection builds its entries at first use from the item table.
 * WatchCollections joins their marks to the player's NotifyMark and starts listening for item
 * changes; ResetCollections stops listening and drops the entries, so the next use builds them
 * again.
 */
namespace GameClient;

public partial class ModPlayer
{
    readonly ProfileCollection<PlayerHeadIconInfo> icons = new("Readable/HeadIcon", () =>
        ItemsOf(ItemType.PlayerHeadIcon, ItemType.SpecialHeadIcon).Select(item => new PlayerHeadIconInfo(item)));

    /// <summary>
    /// The default frame has no item, so it is put in front by hand. Client.Player is read when the
    /// list is built, not while this object is being constructed.
    /// </summary>
    readonly ProfileCollection<PlayerHeadFrameInfo> frames = new("Readable/HeadFrame", () =>
        ItemsOf(ItemType.PlayerHeadFrame).Select(item => new PlayerHeadFrameInfo(item)).Prepend(new(Client.Player.DefaultFrame)));

    readonly ProfileCollection<PlayerHeadTitleInfo> titles = new("Readable/HeadTitle", () =>
        ItemsOf(ItemType.PlayerHeadTitleRob, ItemType.PlayerHeadTitle).Select(item => new PlayerHeadTitleInfo(item)));

    public NotifyMark NewIconNotify => icons.Notify;
    public NotifyMark NewFrameNotify => frames.Notify;
    public NotifyMark NewTitleNotify => titles.Notify;

    public PlayerHeadIconInfo? this[int iconID] => icons.Find(iconID);

    /// <summary>
    /// Every call returns a new list, so a caller may sort or filter it, but the entries in it are
    /// shared.
    /// </summary>
    public List<PlayerHeadIconInfo> GetHeadIconList() => [.. icons.Entries];
    public List<PlayerHeadFrameInfo> GetHeadFrameList() => [.. frames.Entries];
    public List<PlayerHeadTitleInfo> GetHeadTitleList() => [.. titles.Entries];

    /// <summary>The amount of this item has changed, so its avatar is news while the player has it. Frames and titles go alike.</summary>
    public void GetHeadIcon(int id) => icons.Find(id)?.Readed = false;
    public void GetHeadFrame(int id) => frames.Find(id)?.Readed = false;
    public void GetHeadTitle(int id) => titles.Find(id)?.Readed = false;

    /// <summary>
    /// Keeps the order of the arguments: all items of the first kind come before those of the
    /// second.
    /// </summary>
    static IEnumerable<ItemData> ItemsOf(params ItemType[] kinds) => kinds.SelectMany(Client.Item.GetItems);

    /// <summary>Listens here and not in the top bar, so that what arrives during a battle is marked too.</summary>
    void OnItemChange(EventEnum type, params object[] args)
    {
        // Changes raised before the client is initialised mark nothing, nor do events whose first
        // argument isn't an int id.
        if (!Client.IsInited || args is not [int id, ..])
            return;
        // An unknown id gives null here and matches no case.
        switch (Client.Item[id]?.ItemType)
        {
            case ItemType.PlayerHeadIcon or ItemType.SpecialHeadIcon:
                GetHeadIcon(id);
                break;
            case ItemType.PlayerHeadFrame:
                GetHeadFrame(id);
                break;
            case ItemType.PlayerHeadTitleRob or ItemType.PlayerHeadTitle:
                GetHeadTitle(id);
                break;
        }
    }

    void WatchCollections()
    {
        NewTitleNotify.SetParentNotify(NotifyMark);
        NewFrameNotify.SetParentNotify(NotifyMark);
        NewIconNotify.SetParentNotify(NotifyMark);
        Client.EventMgr.AddListener(EventEnum.Item_AmountChange, OnItemChange);
    }

    void ResetCollections()
    {
        Client.EventMgr.RemoveListener(EventEnum.Item_AmountChange, OnItemChange);
        icons.Reset();
        frames.Reset();
        titles.Reset();
    }
}
