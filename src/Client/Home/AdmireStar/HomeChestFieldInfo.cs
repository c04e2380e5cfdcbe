namespace GameClient;

/// <summary>A chest slot of a home.</summary>
public class HomeChestFieldInfo : ChestPlace
{
    /// <summary>The chests that the slot's buttons put in.</summary>
    static readonly int[] kinds = [1, 2];

    /// <summary>Null in a friend's home.</summary>
    public readonly NotifyMark? NotifyMark;
    public readonly bool IsMy;
    public readonly AdmireStarInfo info;

    /// <summary>The seconds that friends have taken off the wait.</summary>
    public long Accelerate;

    public HomeChestFieldInfo(int id, AdmireStarInfo info) : base(id)
    {
        this.info = info;
        IsMy = info.IsMy;
        if (IsMy)
            NotifyMark = NotifyMark.Below(Client.Home.AdmireNotifyMark);
    }

    public bool IsUnLock => ID < info.LevelData.chestFieldNum;
    public int NeedLvl => Client.Home.AdmireStarData.Values.FirstOrDefault(level => level.chestFieldNum > ID)?.Level ?? 0;
    public bool IsNotify => HasChest ? LeftOpenSeconds < 1 : Array.Exists(kinds, HoldsChest);

    protected override long Waited => base.Waited + Accelerate;

    /// <summary>Whether a slot has a button for this chest. The better ones fit only into the fields of <see cref="GameUI.ChestBoard"/>.</summary>
    public static bool Takes(ItemData chest) => Array.Exists(kinds, kind => Client.Chest.GetChest(kind)?.Item == chest);

    public static bool HoldsChest(int chestID) => Client.Chest.GetChest(chestID)?.Item.NowAmount >= 1;

    internal override void InitInfo(JObject json)
    {
        Accelerate = json["Accelerate"].OptLong(0);
        base.InitInfo(json);
    }

    /// <summary>An empty slot calls for a chest only in a tower that is built.</summary>
    public void Check()
    {
        if (IsMy && Client.Home.GetFunc().Unlocked && IsUnLock)
            NotifyMark!.ChangeNotify(IsNotify && (HasChest || info.Level > 0));
    }

    public void PutIn(int chestID, Action<bool>? onDone) => Client.Me.Home!.AdmireStar.PutInChest(ID, chestID, onDone);
    public override void Open(ChestOpened? onDone) => Client.Me.Home!.AdmireStar.OpenChest(ID, onDone);
    public override void OpenNow(ChestOpened? onDone) => Client.Me.Home!.AdmireStar.OpenChestNow(ID, onDone);
}
