using GameUI;

namespace GameClient;

public sealed class ItemGetWayCampaign(List<CampaignData> stages) : FuncGetWay("Campaign")
{
    public readonly List<CampaignData> DroppedCampaigns = stages;

    // TODO(campaign): GetWayCampaignListDialog.Show(DroppedCampaigns)
    protected override void Open() => ScreenButton.Open("GetWayCampaignListDialog", "Campaign");
}
