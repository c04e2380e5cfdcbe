/*
 * Show opens the dialog and passes the stages through its callback to SetData, which fills the
 * loop list.
 */
namespace GameUI;

/// <summary>Lists the stages or trials that drop an item.</summary>
public sealed class GetWayCampaignListDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CampaignList, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/GetWayCampaignListDialog"])
        { IsNotCloseClear = true };

    public LoopListContent loopListCampaign;

    public static void Show(IEnumerable<MapData> stages) => UI.Dialog.ShowUI<GetWayCampaignListDialog>(ThisInfo, dialog => dialog.SetData(stages));

    /// <summary>
    /// ToList runs the query once, here, so the list holds a fixed snapshot.
    /// </summary>
    public void SetData(IEnumerable<MapData> stages) => loopListCampaign.setData(stages.ToList());
}
