/*
 * Opens GetWayCampaignListDialog with the trials it was given when it was constructed.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayTrial(List<TrialData> trials) : FuncGetWay("Trial")
{
    public readonly List<TrialData> DroppedTrials = trials;

    protected override void Open() => GetWayCampaignListDialog.Show(DroppedTrials);
}
