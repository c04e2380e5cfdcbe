/*
 * Shows item amounts in a scrolling list: Show has the UI open the dialog and passes the list to
 * SetListData, while a null list is only logged and leaves the scroll content as it was.
 */
namespace GameUI;

/// <summary>Lists what the boxes for time spent online hold.</summary>
public sealed class OnlineRewardDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_OnlineReward, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Adventure/OnlineRewardDialog"]);

    public LoopListContent scrollContent;

    public static void Show(List<ItemAmount>? items) => UI.Dialog.ShowUI<OnlineRewardDialog>(ThisInfo, dialog => dialog.SetListData(items));

    public void SetListData(List<ItemAmount>? items)
    {
        if (items == null)
            Log.Error("************* Reward List is null ! ************");
        else
            scrollContent.setData(items);
    }
}
