/*
 * Opens a dialog listing the given activities, but only when the system function behind normal
 * activities lets the player pass.
 */
namespace GameUI;

/// <summary>The activities that give an item.</summary>
public sealed class GetWayActivityListDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GetWayActivityList,
        [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/GetWayActivityListDialog"]) { IsNotCloseClear = true };

    public LoopListContent loopListActivity;

    public static void Show(List<ActivityInfoBase> activities)
    {
        // The list gets a copy, so later changes to the caller's list do not reach it.
        if (FuncLock.Pass(Client.Activity.GetFunc(ActivityShowType.Normal)))
            UI.Dialog.ShowUI<GetWayActivityListDialog>(ThisInfo, dialog => dialog.loopListActivity.setData(activities.ToList()));
    }
}
