/*
 * Leads to a dialog listing the activities that give the item, passed in already filtered.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayActivity(List<ActivityInfoBase> activities) : FuncGetWay("Activity.Normal")
{
    public readonly List<ActivityInfoBase> DroppedActivities = activities;

    protected override void Open() => GetWayActivityListDialog.Show(DroppedActivities);
}
