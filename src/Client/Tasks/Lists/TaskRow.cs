using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>What the rows of tasks and of achievements share: icon, texts, rewards and the stamp of a completed task.</summary>
public abstract class TaskRow : ListCell<TaskInfo?>, IPointerClick, IWorth
{
    readonly List<CommonRewardItem> listReward = [];

    public Text labName;
    public Text labDescribe;
    public Text labProgress;
    public Image sprItemIcon;
    public Image imgStateTag;

    /// <summary>A row layout that places the rewards.</summary>
    public Place posReward;

    /// <summary>Whether the progress moves with the time spent online.</summary>
    protected virtual bool FollowsClock => info?.TaskChecker is OnlineTimeChecker or DailyTimeChecker;

    FirstChoice.Worth? IWorth.Worth => info is { CanGetReward: true } ? FirstChoice.Worth.Golden : null;

    public abstract void OnPointerClick(PointerEvent e);

    protected abstract void ShowState(TaskInfo task);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, OnOnlineTime, EventEnum.System_OnlineTime);
    }

    public override void RefreshData()
    {
        if (info == null)
            return;
        Object.Name = $"{info.Data.ID}";
        sprItemIcon.Sprite = AtlasManager.GetSprite(info.Data.Icon);
        labName.Value = NameOf(info);
        labDescribe.Value = info.Data.Description;
        ShowState(info);
        ShowRewards(info.Data.RewardList);
        if (Object.Get<FocusItem>() is { } focus)
            focus.ForceFocusPos = info.CanGetReward ? imgStateTag.Rect : null;
    }

    static string NameOf(TaskInfo task)
    {
        const int fewDays = 3;
        if (task.TaskChecker is not ICardChecker || task.Progress < 1)
            return task.Data.Name;
        var color = task.Progress > fewDays ? UIData.StrColorDarkGreen : UIData.StrColorRed;
        return $"{task.Data.Name} {color}{task.Progress}天{UIData.StrColorEnd}";
    }

    void ShowRewards(List<ItemAmount> rewards)
    {
        while (listReward.Count < rewards.Count)
            listReward.Add(NewReward());
        for (var i = 0; i < listReward.Count; i++)
        {
            listReward[i].Object.Active = i < rewards.Count;
            if (i < rewards.Count)
                listReward[i].SetItemData(rewards[i], isShowName: false);
        }
    }

    /// <summary>The remote control stops at the row and its button, not at each reward.</summary>
    CommonRewardItem NewReward()
    {
        var reward = UI.LoadMenuAsInstance(posReward, nameof(ListItemName.CommonRewardItem));
        reward.GetOrAdd<FocusItem>().IsActive = false;
        return reward.Get<CommonRewardItem>()!;
    }

    void OnOnlineTime(EventEnum type, object[] args)
    {
        if (FollowsClock)
            RefreshData();
    }
}
