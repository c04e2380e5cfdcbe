/*
 * Draws an exchange task and starts the exchange from its button. SetItemData shows the task's
 * state, then SetItemList takes the checker from the task and fills the cost and reward icons.
 * ExChangeButton asks that checker whether the exchange is possible, and has the player confirm
 * before it calls Exchange.
 */
namespace GameUI;

/// <summary>An exchange of an activity: what it costs, what it gives, and how often it is left.</summary>
public sealed class ExchangeTaskItem : Component
{
    public Text labName;

    /// <summary>Its parent is its background and is hidden with it.</summary>
    public Text labProgress;
    public Image imgStateTag;
    public SceneObject goExButton;
    public Button button;
    public SceneObject posCost;
    public SceneObject posReward;

    /// <summary>
    /// Icons are kept and reused by ActivityIcons.Show, so a later task with fewer items hides the
    /// surplus.
    /// </summary>
    readonly List<CommonItemIcon> costList = [];
    readonly List<CommonItemIcon> rewardList = [];
    ExchangeChecker? checker;

    public TaskInfo? info { get; private set; }

    public void SetItemData(TaskInfo? task)
    {
        // A null task leaves the row as it was, so RefreshData before the first SetItemData does
        // nothing.
        if (task is null)
            return;
        info = task;
        var isDone = task.State is TaskState.Completed or TaskState.Rewarded;
        Object.Name = $"{task.Data.ID}";
        labName.Value = task.Data.Name;
        labProgress.Value = ActivityTaskItem.ProgressText(task);
        labProgress.Place.Parent!.Object.Active = !isDone;
        imgStateTag.Object.Active = isDone;
        // Only a task in Doing can be exchanged; Locked and Fail hide the button as well as the
        // finished states.
        goExButton.Active = button.Active = task.State == TaskState.Doing;
        SetItemList();
    }

    public void RefreshData() => SetItemData(info);

    public void SetItemList()
    {
        // The cast gives null for a task with another kind of checker. The icons then stay as they
        // are, and the button does nothing.
        checker = info?.TaskChecker as ExchangeChecker;
        if (checker is null)
            return;
        ActivityIcons.Show(checker.CostList, posCost, costList);
        ActivityIcons.Show(checker.GetList, posReward, rewardList);
    }

    /// <summary>For scripts.</summary>
    public void ResetList()
    {
        foreach (var icon in costList.Concat(rewardList))
            icon.Object.Active = false;
    }

    public void ExChangeButton()
    {
        if (checker is not { } exchange)
            return;
        switch (exchange.GetExchangeState())
        {
            case ExchangeState.Limited:
                TextTip.Show("已达兑换次数上限");
                break;
            case ExchangeState.NoItem:
                TextTip.Show("所需物品不足");
                break;
            default:
                // The lambda keeps the checker that was asked about, even if the row gets another
                // task meanwhile. Exchange tests the state again, since items may have changed
                // before the player confirms.
                NoticeTip.Warn("是否确定兑换？", "兑换", () => exchange.Exchange(ShowGain));
                break;
        }
    }

    static void ShowGain(bool success, List<RewardItemInfo>? rewards)
    {
        // On success the reply handler has already filled the rewards, so they are not null here.
        if (success)
            GetItemDialog.Show("成功兑换", rewards!);
    }
}
