namespace GameUI;

/// <summary>The page of an ordinary activity: its picture, texts, tasks, exchanges and things for sale.</summary>
public sealed class ActivityNormalPage : Component
{
    /// <summary>What counts while the player looks at this page.</summary>
    static readonly EventEnum[] progress = [EventEnum.System_OrderPaied, EventEnum.System_OnlineTime];

    public Text txtShortDesc;
    public Text txtTime;
    public Text txtDetail;
    public TaskGoToButton taskGoto;

    /// <summary>Sells the growth fund, or leads on from a page without tasks.</summary>
    public TaskGoToButton detailGoto;
    public SceneObject goDetail;

    /// <summary>The size of the text among tasks, and on a page that has nothing else.</summary>
    public int noteSize, letterSize;
    public RawImage imgDetailPic;
    public LayoutSize layDetailPic;
    public ScrollView scrollView;
    public SceneObject initTaskPos;
    public LoopListContent lopGiftPackages;
    public SceneObject goGiftPackages;

    /// <summary>All rows made so far; the hidden ones wait to be reused.</summary>
    readonly List<ActivityTaskItem> taskItemList = [];
    readonly List<ExchangeTaskItem> exchangeTaskList = [];

    public ActivityInfo? info { get; private set; }

    protected override void OnCreated() => Client.EventMgr.Listen(this, OnProgress, progress);

    /// <summary>It waits until the tasks have heard of it, too.</summary>
    void OnProgress(EventEnum type, object[] args) => CallLater(RefreshData, 0);

    public void SetData(ActivityInfo? notice)
    {
        if (notice is null)
        {
            Log.Error("======= 无公告信息 ======");
            return;
        }
        var isAnother = info != notice;
        info = notice;
        Client.Activity.NeedShowNotice = false;
        ShowContent(notice);
        notice.Read();
        ShowTasks(notice.GetTaskList(), isAnother);
        if (!isAnother)
            return;
        ShowTop();
        if (goGiftPackages.Active)
            CollectPaidPackages();
    }

    /// <summary>Scrolls to the first row, where the rewards that can be claimed stand.</summary>
    public void ShowTop()
    {
        scrollView.Stop();
        scrollView.Content!.AnchoredPosition = Vector2.Zero;
    }

    public void RefreshData()
    {
        foreach (var row in taskItemList.Where(row => row.Object.Active))
            row.RefreshData();
        foreach (var row in exchangeTaskList.Where(row => row.Object.Active))
            row.RefreshData();
    }

    void ShowContent(ActivityInfo activity)
    {
        txtShortDesc.Value = activity.ShortDesc;
        txtShortDesc.Object.Active = activity.ShortDesc != "";
        txtTime.Value = activity.GetColorText($"活动时间：{activity.GetTimeDesc(ActivityTimeType.Normal)}");
        txtTime.Object.Active = !activity.IsForever;
        txtDetail.Value = activity.Detail;
        txtDetail.Object.Active = activity.Detail != "";
        taskGoto.SetData(activity.GotoViewName, activity.GetGotoViewArgs(), activity.GotoBtnText);
        taskGoto.Object.Active = !string.IsNullOrEmpty(activity.GotoViewName);
        imgDetailPic.Download(activity.DetailPic, () => info == activity, () => layDetailPic.PreferredHeight = activity.DetailPic.Pic!.Height);
    }

    void ShowTasks(List<TaskInfo> tasks, bool isAnother)
    {
        List<TaskInfo> packages = [];
        var rows = 0;
        var exchanges = 0;
        var sellsFund = false;
        foreach (var task in tasks)
        {
            switch (task.TaskChecker)
            {
                case GrowthFundChecker fund:
                    sellsFund |= OfferFund(task.Data, fund);
                    break;
                case GiftPackageChecker:
                    packages.Add(task);
                    break;
                case ExchangeChecker:
                    Row(exchangeTaskList, exchanges++).SetItemData(task);
                    break;
                default:
                    Row(taskItemList, rows++).SetItemData(task);
                    break;
            }
        }
        foreach (var unused in taskItemList.Skip(rows).Concat<Component>(exchangeTaskList.Skip(exchanges)))
            unused.Object.Active = false;
        var leadsOn = tasks.Count == 0 && taskGoto.Object.Active;
        if (leadsOn)
        {
            taskGoto.Object.Active = false;
            detailGoto.SetData(info!.GotoViewName, info.GetGotoViewArgs(), info.GotoBtnText);
            detailGoto.SetChecker(null);
        }
        detailGoto.Object.Active = sellsFund || leadsOn;
        txtDetail.Size = leadsOn ? letterSize : noteSize;
        goDetail.Active = detailGoto.Object.Active || txtDetail.Object.Active;
        goGiftPackages.Active = packages.Count > 0;
        if (isAnother)
            lopGiftPackages.setData(packages);
        else
            lopGiftPackages.Refill(packages);
    }

    /// <summary>The row at this place of a pool, shown below all rows that were asked for before.</summary>
    T Row<T>(List<T> pool, int index) where T : Component
    {
        if (index == pool.Count)
            pool.Add(UI.LoadInstance(initTaskPos.Place, $"UI/Item/{typeof(T).Name}").Get<T>()!);
        var row = pool[index];
        row.Object.Active = true;
        row.Place.Index = initTaskPos.Place.ChildCount - 1;
        return row;
    }

    /// <summary>Returns whether the fund is still for sale. Then the server is asked for a payment that was never delivered.</summary>
    bool OfferFund(TaskData data, GrowthFundChecker fund)
    {
        detailGoto.SetData(data.GotoViewName, data.GotoViewArgs, data.GotoBtnText);
        detailGoto.SetChecker(fund);
        if (fund.TaskProgress >= fund.TaskGoal)
            return false;
        Client.Activity.GetGrowthFundReward((success, rewarded) =>
        {
            if (!success || !rewarded)
                return;
            TextTip.Show("成长基金恢复购买成功");
            ActivityBoard.instance?.SetData();
        });
        return true;
    }

    static void CollectPaidPackages() => Client.Activity.GetGiftPackageReward((success, rewards) =>
    {
        if (success && rewards != null)
            GetItemDialog.Show("成功购买", rewards);
    });
}
