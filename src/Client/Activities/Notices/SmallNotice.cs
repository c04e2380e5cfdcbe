using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The city's carousel of the activities' banners. The first list that has any fixes its pages.</summary>
public sealed class SmallNotice : Singleton<SmallNotice>
{
    static readonly EventEnum[] Changes = [EventEnum.System_ActivityInited, EventEnum.System_CarnivalInited, EventEnum.System_LimitHeroInited];

    public LoopListContent Content;
    public PagePoints goBottom;

    /// <summary>The page that is shown.</summary>
    public int ShowIndex { get; set; }

    readonly List<ActivityInfoBase> myItemList = [];

    PageTurner Turner => field ??= new(this, ShowPics);
    bool isInited => myItemList.Count > 0;

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, RefreshList, Changes);
        SetData(Client.Activity.GetAllShowActivity(ActivityShowType.All));
    }

    protected override void OnDisabled() => Turner.Stop();

    public void RefreshList(EventEnum type, object[] args) => SetData(Client.Activity.GetAllShowActivity(ActivityShowType.All));

    /// <summary>The pages come when all pictures have arrived or failed. The game doesn't wait for them, because a server can be slow.</summary>
    public void SetData(List<ActivityInfoBase>? notices)
    {
        if (notices is null)
            return;
        if (isInited)
        {
            StartShowPics();
            return;
        }
        var awaited = notices.Count;
        foreach (var activity in notices)
            activity.AdvPic.LoadAsync(() =>
            {
                if (--awaited == 0 && !isInited && this && Object.ActiveInTree)
                    Show(notices);
            });
    }

    void Show(List<ActivityInfoBase> notices)
    {
        myItemList.AddRange(notices.Where(activity => activity.AdvPic.Pic));
        if (!isInited)
            return;
        Content.setData(myItemList, false, () =>
        {
            InitPoints();
            ShowPicByIndex(ShowIndex);
            StartShowPics();
        });
    }

    public void InitPoints() => goBottom.Show(myItemList.Count);

    /// <summary>Shows the page <see cref="ShowIndex"/> and goes on from there. On television only the focus turns pages.</summary>
    public void StartShowPics()
    {
        if (FocusManager.Ins.Enable)
            return;
        ShowPicByIndex(ShowIndex);
        Turner.Start();
    }

    /// <summary>Stops for a while only.</summary>
    public void StopShowPics() => Turner.Rest();

    /// <summary>Turns to the next page.</summary>
    public void ShowPics() => ShowPicByIndex(ShowIndex + 1);

    public void ShowPicByIndex(int index)
    {
        Content.Index = ShowIndex = PagePoints.Wrap(index, myItemList.Count);
        goBottom.Light(ShowIndex);
    }
}
