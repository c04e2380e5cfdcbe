/*
 * Shows the notice activities as pages of a loop list, with a row of dots below. Opening goes from
 * the lock check through SetData, which fills the list once; OnFilled then runs when the list is
 * ready, shows the page and starts the turner. Turner, swipes and focus all end in ShowPicByIndex,
 * which keeps list, dots and read state in step with ShowIndex. Pausing or hiding stops the
 * turner, and resuming starts it again through SetData.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The activities' posters, which turn by themselves, by a swipe, or with the focus on television.</summary>
public sealed class NoticeDialog : DialogUI<NoticeDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Notice, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/NoticeDialog"]) { IsNews = true };

    public LoopListContent Content;
    public PagePoints goBottom;

    /// <summary>The page that is shown.</summary>
    public int ShowIndex { get; set; }

    List<ActivityInfo> notices = [];
    /// <summary>
    /// True from the first fill until HideUI; while it is set, SetData restarts the turning and
    /// leaves the list's pages alone.
    /// </summary>
    bool isInited;

    internal PageTurner Turner => field ??= new(this, () => ShowPicByIndex(ShowIndex + 1));
    static SystemFunc? Func => Client.Activity.GetFunc(ActivityType.Notice);

    public static void Show() => Show(true);

    /// <param name="isShowTip">Whether to say so when there are no notices.</param>
    public static void Show(bool isShowTip)
    {
        if (!FuncLock.Pass(Func))
            return;
        if (Client.Activity.GetActivityList(ActivityType.Notice) is { Count: > 0 } notices)
            UI.Dialog.ShowUI<NoticeDialog>(ThisInfo, dialog => dialog.SetData(notices));
        else if (isShowTip)
            ShowNoneTip();
    }

    static void ShowNoneTip() => TextTip.Show($"未查询到{Func?.DisplayName}");

    public void SetData(List<ActivityInfo>? notices)
    {
        // Null asks for the current list, as ResumeUI does after the dialog was hidden.
        this.notices = notices ?? Client.Activity.GetActivityList(ActivityType.Notice);
        if (this.notices.Count == 0)
        {
            UI.Dialog.CloseUI();
            ShowNoneTip();
        }
        else if (isInited)
            StartShowPics();
        else
        {
            isInited = true;
            Content.setData(this.notices, OnFilled);
        }
    }

    void OnFilled()
    {
        goBottom.Show(notices.Count);
        ShowPicByIndex(ShowIndex);
        // Without a first focus a remote control has nothing to move from; the focused page then
        // calls ShowPicByIndex itself.
        if (FocusManager.Ins.Enable && Content.BarValueItem is NoticeItem page)
            FocusManager.Ins.FocusDelayed(page.Focus);
        StartShowPics();
    }

    /// <summary>Shows the page <see cref="ShowIndex"/> and goes on from there. On television only the focus turns pages.</summary>
    public void StartShowPics()
    {
        if (FocusManager.Ins.Enable)
            return;
        ShowPicByIndex(ShowIndex);
        Turner.Start();
    }

    public void StopShowPics() => Turner.Stop();

    public void ShowPicByIndex(int index)
    {
        // Callers may pass one step too far: of 3 pages, 3 becomes 0 and -1 becomes 2. The list
        // must not be empty, since the next line indexes it.
        Content.Index = ShowIndex = PagePoints.Wrap(index, notices.Count);
        notices[ShowIndex].Read();
        goBottom.Light(ShowIndex);
    }

    public override void PauseUI()
    {
        base.PauseUI();
        StopShowPics();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData(isInited ? notices : null);
    }

    public override void HideUI()
    {
        StopShowPics();
        // The pages are cleared here, so the next SetData has to fill them again.
        isInited = false;
        Content.ClearData();
        base.HideUI();
    }
}
