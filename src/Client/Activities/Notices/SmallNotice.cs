using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The city's carousel of the activities' banners. The first list that has any fixes its pages.</summary>
public sealed class SmallNotice : Singleton<SmallNotice>
{
    const float PageSeconds = 3;
    const float PauseSeconds = 5;

    static readonly EventEnum[] Changes = [EventEnum.System_ActivityInited, EventEnum.System_CarnivalInited, EventEnum.System_LimitHeroInited];

    public LoopListContent Content;
    public PagePoints goBottom;

    /// <summary>The page that is shown.</summary>
    public int ShowIndex { get; set; }

    readonly List<ActivityInfoBase> myItemList = [];
    DelayedCall? rotation;

    bool isInited => myItemList.Count > 0;

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, RefreshList, Changes);
        SetData(Client.Activity.GetAllShowActivity(ActivityShowType.All));
    }

    protected override void OnDisabled()
    {
        rotation?.Cancel();
        rotation = null;
    }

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
        Rotate(after: PageSeconds);
    }

    /// <summary>Pauses the rotation for a while.</summary>
    public void StopShowPics()
    {
        if (rotation != null)
            Rotate(after: PauseSeconds);
    }

    void Rotate(float after)
    {
        rotation?.Cancel();
        rotation = CallLater(ShowPics, after, every: PageSeconds);
    }

    /// <summary>Turns to the next page.</summary>
    public void ShowPics() => ShowPicByIndex(ShowIndex + 1);

    public void ShowPicByIndex(int index)
    {
        Content.Index = ShowIndex = PagePoints.Wrap(index, myItemList.Count);
        goBottom.Light(ShowIndex);
    }
}
