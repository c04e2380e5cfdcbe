/*
 * Presents one offered task with its cost, walking time, hand-in item and rewards, and asks the
 * server to start it. The task comes in by its place in the offer or as table data, and both ways
 * end in the same SetData, which closes the dialog when there is no task. On resuming, the dialog
 * checks that its task is still offered. Starting goes through ModRingTask, whose reply redraws
 * the board by event.
 */
namespace GameUI;

/// <summary>Shows an offered ring task and starts it.</summary>
public sealed class RingTaskDetailsDialog : DialogUI
{
    /// <summary>How far the content rises into the room of the hand-in item when there is none.</summary>
    const float Rise = 100;

    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_RingTaskDetails, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/RingTask/RingTaskDetailsDialog"]);

    public Text TaskRingNum;
    public Text TaskName;
    public Text TaskDescriptionTitle;
    public TextEx TaskDescription;
    public Text TxtGoldCost;
    public Text Amount;
    public CommonItemIcon DevoteItem;
    public RectPlace RectContent;
    public List<CommonItemIcon> RewardItems = [];

    RingTaskData? ringTaskData;
    /// <summary>
    /// The content's position as first laid out. SetData counts from it each time, so repeated
    /// calls do not push the content higher and higher.
    /// </summary>
    Vector2 contentPosition;

    public static void Show(int index) => UI.Dialog.ShowUI<RingTaskDetailsDialog>(ThisInfo, dialog => dialog.SetData(index));
    public static void Show(RingTaskData data) => UI.Dialog.ShowUI<RingTaskDetailsDialog>(ThisInfo, dialog => dialog.SetData(data));

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);

    void OnGoldChange(EventEnum type, object[] args) => RingTaskItem.ShowDevoteItem(ringTaskData?.GetDevoteItem, DevoteItem, Amount);

    protected override void OnCreated() => contentPosition = RectContent.AnchoredPosition;

    /// <summary>
    /// A missing offer or an index outside it gives null, which the other SetData reports before
    /// closing.
    /// </summary>
    public void SetData(int index) => SetData(Client.RingTask.CurTaskList?.ElementAtOrDefault(index));

    public void SetData(RingTaskData? data)
    {
        ringTaskData = data;
        if (data == null)
        {
            Log.Error("获取环任务信息出错！");
            UI.Dialog.CloseUI();
            return;
        }
        RingTaskItem.ShowDevoteItem(data.GetDevoteItem, DevoteItem, Amount);
        // With a starting height of 20, a hand-in task keeps 20 and any other task gets 120.
        RectContent.AnchoredPosition = contentPosition + new Vector2(0, data.IsDevoteTask ? 0 : Rise);
        // A Time of 1830 gives 1830 / 60 % 60 = 30 minutes and 1830 % 60 = 30 seconds.
        TaskDescriptionTitle.Value = $"任务描述 （{data.Time / 60 % 60}分{data.Time % 60}秒）";
        TaskRingNum.Value = $"第 {Client.RingTask.RingCount} 环";
        TaskName.Value = data.GetTaskTypeDesc + data.Name;
        // The map has to exist by now, since its Describe makes the text; a null instance would
        // throw.
        TaskDescription.mContent = RingTaskMap.instance!.Describe(data);
        TxtGoldCost.Value = $"x{CommonUtil.AmountText(data.GoldCost)}";
        RingTaskItem.ShowRewards(data.ID, RewardItems);
    }

    /// <summary>A new week brings other tasks, or the same one with another reward.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        // Compares by reference, which works because offers hold the table's own objects: a task
        // offered again is the same object.
        if (Client.RingTask.CurTaskList?.Contains(ringTaskData) == true)
            SetData(ringTaskData);
        else
            UI.Dialog.CloseUI();
    }

    public void StartTask()
    {
        if (ringTaskData == null || !RingTaskItem.CheckStart(ringTaskData))
            return;
        // At the daily or weekly limit the callback never runs, and the dialog stays open.
        Client.RingTask.StartTask(ringTaskData.ID, success =>
        {
            if (!success)
                return;
            UI.Dialog.CloseDialog(ThisInfo.Type);
            RingTaskBoard.instance?.Refresh();
        });
    }
}
