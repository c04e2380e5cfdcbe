/*
 * Gathers all stages that drop the item into one row, which opens their list.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayCampaign(List<CampaignData> stages) : FuncGetWay("Campaign")
{
    public readonly List<CampaignData> DroppedCampaigns = stages;

    protected override void Open() => GetWayCampaignListDialog.Show(DroppedCampaigns);
}
