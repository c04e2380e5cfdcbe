namespace GameUI;

/// <summary>The rules of ring tasks, and the rewards of the special rings.</summary>
public sealed class RingTaskRuleDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_RingTaskRule, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/RingTask/RingTaskRuleDialog"]);

    /// <summary>The hidden row that is copied for each line.</summary>
    public ArenaRewardItem DefaultRewardItem;
    public Text Rule;

    bool hasRows;

    public static void Show() => UI.Dialog.ShowUI<RingTaskRuleDialog>(ThisInfo);

    public override void SetData()
    {
        Rule.Value = Client.RingTask.GetFunc()!.Rule;
        DefaultRewardItem.Object.Active = false;
        if (hasRows)
            return;
        hasRows = true;
        foreach (var line in Client.RingTask.GetAllRewardsList().Where(line => line.Ring != 0))
        {
            var row = DefaultRewardItem.Object.Clone(DefaultRewardItem.Place.Parent);
            row.Active = true;
            row.Get<ArenaRewardItem>()!.SetItemData(line.RewardList, $"第{line.Ring}环（品阶{line.Grade}）:");
        }
    }
}
