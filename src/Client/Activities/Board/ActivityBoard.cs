using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Lists the activities of one group and shows the selected one, on the normal page or on a screen of its own.</summary>
public sealed class ActivityBoard : DialogUI<ActivityBoard>
{
    const int VisibleItems = 4;

    static readonly Vector3 AbnormalPosition = new(0, 95, 0);

    public static BaseUIInfo ThisInfo = new(UIType.Menu_Activity,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Activity/ActivityBoard"])
        { SortIndex = 0, IsNotCloseClear = true };

    static readonly Purpose<ActivityShowType> shownType = new(ActivityShowType.Normal);
    static readonly Purpose<ActivityInfoBase?> shownActivity = new(null);

    /// <summary>When it is null, the board opens on the first activity of its group.</summary>
    public static ActivityInfoBase? CurrentInfo { get => shownActivity.Value; private set => shownActivity.Value = value; }

    public Text txtTitle;
    public ActivityNormalPage NormalActivity;
    public SceneObject goNormalActivity;
    public LoopListContent activityContent;
    public SceneObject goEmpty;

    /// <summary>The red dots on the arrows, for activities beyond the edges of the list.</summary>
    public SceneObject dotBefore;
    public SceneObject dotBehind;

    /// <summary>Holds the screens of the lucky cat, the turntable and the like, which fill themselves only when they appear.</summary>
    public SceneObject posAbnormalParent;

    readonly Dictionary<string, SceneObject> AbNormalDic = [];
    List<ActivityInfoBase> activityInfos = [];

    public ActivityShowType ShowType { get => shownType.Value; private set => shownType.Value = value; }

    public static void Show(ActivityShowType type)
    {
        if (!FuncLock.Pass(Client.Activity.GetFunc(type)))
            return;
        // The board lists the turntable and the lucky one beside the activities.
        Client.Turntable.GetTurntable(null);
        Client.Mall.QueryLuckyOne(null);
        Client.Activity.QueryActivity(success =>
        {
            if (!success)
                return;
            if (Client.Activity.GetAllShowActivity(type).Count == 0)
                TextTip.Show("未查询到活动");
            else
                UI.Dialog.ShowUI<ActivityBoard>(ThisInfo, () => (shownType.Value, CurrentInfo) = (type, null));
        });
    }

    public static void Show(ActivityInfoBase? activity)
    {
        if (activity is null)
            return;
        if (UI.Dialog.CurrentMenu != UIType.Menu_ActivityNormal)
            UI.Dialog.ShowUI<ActivityBoard>(ThisInfo, () => CurrentInfo = activity);
        else if (UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();
    }

    protected override void OnEnabled() => FocusManager.Ins.OnGetFocus += KeepSelectionInView;
    protected override void OnDisabled() => FocusManager.Ins.OnGetFocus -= KeepSelectionInView;

    protected override void OnFrame()
    {
        if (Client.Config.IsTVMode)
            return; // The list has no arrows there.
        // Until a new list is built, the place is still that of the last one.
        var first = Math.Min(activityContent.Index, activityInfos.Count);
        dotBefore.Active = HasDot(0, first);
        dotBehind.Active = HasDot(first + VisibleItems, activityInfos.Count);
    }

    bool HasDot(int from, int to)
    {
        for (var i = from; i < to; i++)
            if (activityInfos[i].NotifyMark)
                return true;
        return false;
    }

    /// <summary>The focus scrolls the list wherever it goes. Outside the list the player wants to see which activity is open.</summary>
    void KeepSelectionInView(FocusItem focused)
    {
        if (focused.Place.IsBelow(activityContent.Place))
            return;
        var selected = activityContent.GetItemList().OfType<ActivityItem>().FirstOrDefault(cell => cell.info == CurrentInfo);
        if (selected && selected.Object.Get<FocusScrollViewItem>() is var scrolled && scrolled)
            scrolled.UpdatePos();
    }

    /// <summary>Shows the selected activity as it is now. When none was left, there may be new ones.</summary>
    public override void SetData()
    {
        if (CurrentInfo == null)
            SetData(ShowType);
        else
            SetData(CurrentInfo);
    }

    public void SetData(ActivityShowType type)
    {
        ShowType = type;
        activityInfos = Client.Activity.GetAllShowActivity(type);
        CurrentInfo = activityInfos.FirstOrDefault();
        UpdateList();
        RefreshShowPage();
        NormalActivity.ShowTop();
    }

    public void SetData(ActivityInfoBase activity)
    {
        var listed = activityInfos;
        ShowType = activity.ShowType;
        activityInfos = Client.Activity.GetAllShowActivity(ShowType);

        // A query may have replaced the activity with its next round. One that is over gives way to the first.
        CurrentInfo = activityInfos.Find(other => other.ID == activity.ID && other.Type == activity.Type)
            ?? (activity.IsShow ? activity : activityInfos.FirstOrDefault());
        if (activityContent.GetDataLength() > 0 && listed.SequenceEqual(activityInfos))
            activityContent.RefreshItemData();
        else
        {
            UpdateList();
            posAbnormalParent.Active = false;
        }
        RefreshShowPage();
    }

    /// <summary>Moves the selection by this many places, wrapping at both ends.</summary>
    public void BtnMove(int index)
    {
        if (activityInfos.Count < 2)
            return;
        var current = activityInfos.IndexOf(CurrentInfo!);
        var next = current < 0 || current + index >= activityInfos.Count ? 0
            : current + index < 0 ? activityInfos.Count - 1
            : current + index;
        CurrentInfo = activityInfos[next];
        activityContent.RefreshItemData();
        RefreshShowPage();
        ScrollToSelection();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData();
    }

    void UpdateList()
    {
        txtTitle.Value = Client.Activity.GetFunc(ShowType)?.DisplayName ?? "";
        goEmpty.Active = activityInfos.Count == 0;
        if (goEmpty.Active)
            activityContent.ClearData();
        else
            activityContent.setData(activityInfos, ScrollToSelection);
    }

    void ScrollToSelection()
    {
        if (activityInfos.Count > VisibleItems)
            activityContent.Index = activityInfos.IndexOf(CurrentInfo!) - (VisibleItems - 1);
    }

    void RefreshShowPage()
    {
        switch (CurrentInfo?.Type)
        {
            case null:
                goNormalActivity.Active = posAbnormalParent.Active = false;
                break;
            case ActivityType.Normal or ActivityType.TVScan:
                goNormalActivity.Active = true;
                posAbnormalParent.Active = false;
                NormalActivity.SetData(CurrentInfo as ActivityInfo);
                break;
            case ActivityType.LuckyCat:
                ShowAbnormal("UI/Dialog/Activity/LuckyCatBoard");
                break;
            case ActivityType.Devotion:
                ShowAbnormal("UI/Dialog/Activity/DevotionValueBoard");
                break;
            case ActivityType.LuckyOne:
                ShowAbnormal("UI/Dialog/Activity/LuckyOneBoard");
                break;
            case ActivityType.Turntable:
                ShowAbnormal("UI/Dialog/Activity/TurnTableBoard");
                break;
        }
    }

    void ShowAbnormal(string path)
    {
        foreach (var (other, screen) in AbNormalDic)
            screen.Active = other == path;
        goNormalActivity.Active = false;
        posAbnormalParent.Active = true;
        if (AbNormalDic.ContainsKey(path))
            return;
        var go = AbNormalDic[path] = UI.LoadInstance(posAbnormalParent.Place, path);
        go.Place.LocalPosition = AbnormalPosition;
    }
}
