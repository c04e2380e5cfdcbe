namespace GameUI;

/// <summary>Shows in one line what a reward holds.</summary>
public sealed class TaskRewardListDialog : DialogUI
{
    const int MostWithoutScrolling = 3;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_TaskRewardList,
        [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/TaskRewardListDialog"]) { IsNotCloseClear = true };

    public ScrollView recContent;
    public LoopListContent scrollContent;
    public Text labTitle;

    public static void Show(string GetItemDialogTitle, List<RewardItemInfo>? ShowRewardItemInfoList) =>
        UI.Dialog.ShowUI<TaskRewardListDialog>(ThisInfo, dialog =>
        {
            dialog.Fill(ShowRewardItemInfoList);
            dialog.labTitle.Value = GetItemDialogTitle;
        });

    void Fill(List<RewardItemInfo>? rewards)
    {
        if (rewards == null)
        {
            Log.Error("************* Reward List is null ! ************");
            return;
        }
        recContent.Horizontal = rewards.Count > MostWithoutScrolling;

        // The view is as wide as its cells, so that a few stand in the middle; half a cell more shows that it scrolls.
        var cells = recContent.Horizontal ? MostWithoutScrolling + .5f : rewards.Count;
        var view = recContent.Object.Rect!;
        view.Size = new(cells * scrollContent.cellWidth, view.Height);
        scrollContent.setData(rewards);
    }
}
