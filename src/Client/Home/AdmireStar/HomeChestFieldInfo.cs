namespace GameClient;

/// <summary>A chest slot of a home.</summary>
public class HomeChestFieldInfo
{
    const int CheckSeconds = 2;

    /// <summary>The chests that the slot's buttons put in.</summary>
    static readonly int[] kinds = [1, 2];

    /// <summary>Null in a friend's home.</summary>
    public readonly NotifyMark? NotifyMark;
    public readonly bool IsMy;
    public readonly int ID;
    public readonly AdmireStarInfo info;
    public long StartTime;

    /// <summary>The seconds that friends have taken off the wait.</summary>
    public long Accelerate;

    public HomeChestFieldInfo(int id, AdmireStarInfo info)
    {
        ID = id;
        this.info = info;
        IsMy = info.IsMy;
        if (!IsMy)
            return;
        NotifyMark = new();
        NotifyMark.SetParentNotify(Client.Home.AdmireNotifyMark);
        Client.Timer.AddUpdateTimer(CheckSeconds, Check);
    }

    public ChestData? Chest { get; private set; }

    public int ChestID
    {
        get => Chest?.ID ?? 0;
        set => Chest = Client.Chest.GetChest(value);
    }

    public bool HasChest => Chest != null;
    public bool IsUnLock => ID < info.LevelData.chestFieldNum;
    public int NeedLvl => Client.Home.AdmireStarData.Values.FirstOrDefault(level => level.chestFieldNum > ID)?.Level ?? 0;
    public int LeftOpenSeconds => Chest == null ? 0 : Math.Max(0, Chest.UnlockTime - (int)(Client.System.NowTimeStamp - StartTime + Accelerate));
    public string OpenTimeDesc => HasChest ? ChestData.GetOpenTimeDesc(LeftOpenSeconds) : "";
    public int OpenNowCost => Chest?.GetOpenNowCost(LeftOpenSeconds) ?? 0;

    public bool IsNotify => HasChest ? LeftOpenSeconds < 1 : Array.Exists(kinds, HoldsChest);

    /// <summary>Whether a slot has a button for this chest. The better ones fit only into the fields of <see cref="GameUI.ChestBoard"/>.</summary>
    public static bool Takes(ItemData chest) => Array.Exists(kinds, kind => Client.Chest.GetChest(kind)?.Item == chest);

    public static bool HoldsChest(int chestID) => Client.Chest.GetChest(chestID)?.Item.NowAmount >= 1;

    internal void InitInfo(JObject json)
    {
        ChestID = json["ChestID"].OptInt(0);
        StartTime = json["StartTime"].OptLong(0);
        Accelerate = json["Accelerate"].OptLong(0);
        Check();
    }

    internal void Clear() => InitInfo(new());

    /// <summary>An empty slot calls for a chest only in a tower that is built.</summary>
    public void Check()
    {
        if (IsMy && Client.Home.GetFunc().Unlocked && IsUnLock)
            NotifyMark!.ChangeNotify(IsNotify && (HasChest || info.Level > 0));
    }

    public void PutIn(int chestID, Action<bool>? onDone)
    {
        Client.Me.Home!.AdmireStar.PutInChest(ID, chestID, onDone);
        Check();
    }

    public void Open(Action<bool, List<RewardItemInfo>, List<ItemAmount>>? onDone)
    {
        Client.Me.Home!.AdmireStar.OpenChest(ID, onDone);
        Check();
    }

    public void OpenNow(Action<bool, List<RewardItemInfo>, List<ItemAmount>>? onDone)
    {
        Client.Me.Home!.AdmireStar.OpenChestNow(ID, onDone);
        Check();
    }
}
