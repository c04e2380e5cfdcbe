/*
 * Joins a field's table row with the player's chest in it, and sends the requests to refresh, fill
 * and open it. Filling and opening go through the shared requests of ChestPlace, which get the
 * action's name and the event that belongs to it.
 */
namespace GameClient;

/// <summary>One of the player's chest fields.</summary>
public class ChestFieldInfo(ChestFieldData data) : ChestPlace(data.ID)
{
    public readonly ChestFieldData Data = data;
    public readonly NotifyMark NotifyMark = new();

    /// <summary>
    /// A start time of 0 means that the field is empty.
    /// </summary>
    public override bool HasChest => StartTime > 0;
    public bool Unlocked => Data.Unlocked;

    /// <summary>The chest is ready, or the field is empty and the bag holds a chest.</summary>
    public bool IsNotify => HasChest ? LeftOpenSeconds < 1 : Client.Chest.IsChestNotify;

    public void Update()
    {
        // While the field or Home.AdmireStar is locked, the mark isn't touched and keeps its last
        // state.
        if (Unlocked && Client.FuncMgr.GetFunc("Home.AdmireStar") is { Unlocked: true })
            NotifyMark.ChangeNotify(IsNotify);
    }

    public void Refresh(Action<bool>? onDone) => Client.DataPack.Request("Chest", "Refresh", [ID], reply => InitInfo(reply[0].OptObject()), onDone);
    public void PutIn(int chestId, Action<bool>? onDone) => RequestPutIn("Chest", "PutIn", chestId, EventEnum.Chest_PutIn, onDone);

    public override void Open(ChestOpened? onDone) => RequestOpen("Chest", "Open", isEarly: false, [EventEnum.Chest_Open], onDone);
    public override void OpenNow(ChestOpened? onDone) => RequestOpen("Chest", "OpenNow", isEarly: true, [EventEnum.Chest_OpenNow], onDone);
}
