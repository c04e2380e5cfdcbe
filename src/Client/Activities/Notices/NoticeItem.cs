/*
 * One poster page of the notice dialog. It binds an activity to the picture and the go-to button,
 * and passes the gestures that the base class tells apart on to the dialog, which owns the page
 * index and the turner.
 */
namespace GameUI;

public sealed class NoticeItem : CarouselPage
{
    /// <summary>Takes no taps itself; the whole poster does.</summary>
    public TaskGoToButton goToBtn;
    public SceneObject goHint;

    public ActivityInfo? info { get; private set; }

    protected override float SwipeDistance => 100;

    static NoticeDialog Dialog => NoticeDialog.instance!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as ActivityInfo;
        RefreshData();
    }

    public override void RefreshData()
    {
        if (info is not { } notice)
            return;
        ShowPicture(notice.NoticePic);
        goToBtn.SetData(notice.GotoViewName, notice.GetGotoViewArgs(), notice.GotoBtnText);
        // The hint shows only where a tap has a view to go to.
        goHint.Active = !string.IsNullOrEmpty(notice.GotoViewName);
    }

    public override void OnPointerDown(PointerEvent e) => Dialog.Turner.Rest();
    protected override void OnFocused() => Dialog.ShowPicByIndex(itemIndex);

    protected override void OnTapped() => goToBtn.GoTo();

    protected override void OnSwiped(int page)
    {
        // May be -1 or the page count after a swipe at either end; StartShowPics wraps it.
        Dialog.ShowIndex = page;
        Dialog.StartShowPics();
    }
}
