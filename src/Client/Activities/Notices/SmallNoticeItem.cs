/*
 * One banner page of the city's carousel. Setting its data shows the activity's banner; pressing
 * rests the carousel's turner, swiping or focusing turns the page, and tapping opens the dialog or
 * board that belongs to the activity's type. The page index lives in the carousel, so this page
 * only reports where to go.
 */
namespace GameUI;

public sealed class SmallNoticeItem : CarouselPage
{
    public ActivityInfoBase? info { get; private set; }

    protected override float SwipeDistance => 30;

    static SmallNotice Carousel => SmallNotice.instance!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = obj as ActivityInfoBase;
        Object.Name = $"{nameof(SmallNoticeItem)}{index}";
        if (Focus is var focus && focus)
            focus.TraceFirstFocus = true; // Like the city's other entries, it is made anew after each menu.
        SetItemData();
    }

    public void SetItemData()
    {
        if (info is { } activity)
            ShowPicture(activity.AdvPic);
    }

    public override void RefreshData() => SetItemData();
    public override void OnPointerDown(PointerEvent e) => Carousel.StopShowPics();
    protected override void OnFocused() => Carousel.ShowPicByIndex(itemIndex);

    protected override void OnTapped()
    {
        BtnClick();
    }

    protected override void OnSwiped(int page)
    {
        // Set unwrapped: a swipe to the right on page 0 gives -1, which StartShowPics turns into
        // the last page.
        Carousel.ShowIndex = page;
        Carousel.StartShowPics();
    }

    public void BtnClick()
    {
        if (info is null)
            return;
        // The lock is looked up by ShowType, while the target below is chosen by Type. A locked
        // function ends the tap here.
        if (!FuncLock.Pass(Client.Activity.GetFunc(info.ShowType), isSilent: true))
            return;
        // A type without a case does nothing on a tap, so a new activity type with a banner needs
        // its own case.
        switch (info.Type)
        {
            case ActivityType.Normal or ActivityType.LuckyCat or ActivityType.Devotion or ActivityType.LuckyOne or ActivityType.Turntable:
                ActivityBoard.Show(info);
                break;
            case ActivityType.FirstPay:
                FirstRechargeDialog.Show();
                break;
            case ActivityType.MallPackage:
                GoToTable.Open("MallPackageShopBoard", null);
                break;
            case ActivityType.SignIn:
                SignInDialog.Show();
                break;
            case ActivityType.LimitHero:
                LimitHeroBoard.Show();
                break;
            case ActivityType.Carnival:
                CarnivalActivityBoard.Show();
                break;
        }
    }
}
