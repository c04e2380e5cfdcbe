/*
 * Shows a title, a tip and the rewards of a box, either in the fixed icons or in the scrolling
 * list, with only one of the two active. HideUI empties the list before the dialog goes.
 */
namespace GameUI;

/// <summary>Lists the rewards of a devotion box: a few in a fixed row, more in a list.</summary>
public sealed class DevotionRewardDialog : DialogUI<DevotionRewardDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_DevotionReward, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/DevotionRewardDialog"]) { IsNews = true };

    public SceneObject goLooplist;
    public SceneObject goSimpleItems;
    public LoopListContent scrollContent;
    public List<CommonItemIcon> itemList = [];
    public Text labTitle;
    public Text labTip;

    List<RewardItemInfo> listReward = [];

    public static void Show(string title, List<RewardItemInfo>? itemList, string? contentTip) =>
        UI.Dialog.ShowUI<DevotionRewardDialog>(ThisInfo, dialog => dialog.SetListData(title, contentTip ?? GetItemDialog.strContentTips[0], itemList));

    public void SetListData(string title, string contentTip, List<RewardItemInfo>? list)
    {
        // Without a list nothing is touched, so title, tip and rewards stay as they were.
        if (list is null)
        {
            Log.Error("************* Reward List is null ! ************");
            return;
        }
        labTitle.Value = title;
        labTip.Value = contentTip;
        listReward = list;
        // With 4 icons, 4 rewards still go into the row and 5 go to the list.
        goSimpleItems.Active = list.Count <= itemList.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goSimpleItems.Active)
            CommonItemIcon.Fill(itemList, list);
        else
            scrollContent.setData(list);
        // Put off through CallLater. It reads the field when it runs, so it means the list set
        // last.
        CallLater(() => listReward.ForEach(reward => reward.OnUIGet()), 0);
    }

    public override void HideUI()
    {
        scrollContent.ClearData();
        base.HideUI();
    }

    public void GetItemDialogButtonOK() => UI.Dialog.CloseUI();
}
