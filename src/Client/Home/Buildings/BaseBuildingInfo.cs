namespace GameClient;

/// <summary>A building of a home. An upgrade takes time, and ends only when the player finishes it.</summary>
public abstract class BaseBuildingInfo
{
    readonly NotifyMark upgradeMark = new();

    /// <param name="buildingMark">The red dot that lights while an own building can be upgraded.</param>
    protected BaseBuildingInfo(HomeInfo home, NotifyMark buildingMark)
    {
        Home = home;
        if (IsMy)
            upgradeMark.SetParentNotify(buildingMark);
    }

    /// <summary>0 until it is built.</summary>
    public int Level { get; protected set; }

    /// <summary>When the running upgrade began, or 0.</summary>
    public long StartTime { get; protected set; }

    public HomeInfo Home { get; }
    public bool IsMy => Home.IsMy;
    public abstract int MaxLevel { get; }
    public abstract HomeBuildingLvlData BaseData { get; }
    protected abstract string upgradeMethod { get; }
    protected abstract string finishUpgradeMethod { get; }

    public bool IsInUpgrade => StartTime != 0;
    public long FinishTime => StartTime + BaseData.UpgradeTime;
    public long LeftTime => Math.Max(0, FinishTime - Client.System.NowTimeStamp);

    /// <summary>The time of the upgrade is over, and it waits to be finished.</summary>
    public bool IsUpgradeOver => IsInUpgrade && LeftTime == 0;
    public bool CanUse => false;

    public UpgradeState UpgradeState =>
        IsInUpgrade ? UpgradeState.IsInUpgradeing
        : !BaseData.UpgradeLimit.IsRight ? UpgradeState.NeedHighLevel
        : BaseData.NeedItem.IsHeld ? UpgradeState.CanUpgrade
        : UpgradeState.ItemNotEnough;

    public abstract void InitInfo(JObject json);

    internal virtual void FollowClock() => StartTime = Math.Min(StartTime, Client.System.NowTimeStamp);

    internal void CheckUpgrade() => upgradeMark.ChangeNotify(Level < MaxLevel && UpgradeState == UpgradeState.CanUpgrade);

    public void Upgrade(Action<UpgradeState, bool>? onDone)
    {
        var state = UpgradeState;
        if (state != UpgradeState.CanUpgrade)
        {
            onDone?.Invoke(state, false);
            return;
        }
        Client.DataPack.Request("Home", upgradeMethod, [], reply =>
        {
            StartTime = reply[0].AsLong();
            Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
        }, success => onDone?.Invoke(state, success));
    }

    public void FinishUpgrade(Action<bool>? onDone) => Client.DataPack.Request("Home", finishUpgradeMethod, null, _ => OnSuccess(), onDone);

    /// <summary>Ends the running upgrade with the next level.</summary>
    public virtual void OnSuccess()
    {
        if (!IsInUpgrade)
            return;
        Level++;
        StartTime = 0;
    }

    /// <summary>Notes in the log of this building's home that the signed-in player has helped there.</summary>
    protected void LogHelp(HomeLogType type, long time) => Home.Family.HomeLogs.Add(new(Client.Me.PlayerID, type, time));
}
