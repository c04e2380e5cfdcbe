namespace GameClient;

public partial class ActivityInfoBase
{
    /// <summary>Lists the activity among the sources of its prizes and hangs its red dot into its menu.</summary>
    protected void Advertise(IEnumerable<ItemAmount> prizes)
    {
        foreach (var sources in prizes.Select(prize => prize.Data.GetWayInfo.DroppedActivityTasks))
            if (IsShow && !sources.Contains(this))
                sources.Add(this);
        if (_IsShow && IsShowInMenu)
            NotifyMark.SetParentNotify(Client.Activity.GetNotifyMark(ShowType));
    }

    /// <summary>Undoes <see cref="Advertise"/>.</summary>
    protected void Withdraw(IEnumerable<ItemAmount> prizes)
    {
        foreach (var prize in prizes)
            prize.Data.GetWayInfo.DroppedActivityTasks.Remove(this);
        NotifyMark.Reset();
    }
}
