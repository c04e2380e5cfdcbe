namespace GameUI;

/// <summary>The notices shown before entering the game: expandable texts and rotating pictures.</summary>
public class GameNotice : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_GameNotice, [UIItemName.LOAD_HOMEPAGE, "UI/Load/GameNotice"]);

    public GameNoticePic PicPage;
    public GameNoticeText TextPage;
    public SceneObject goNoNotice;

    List<NoticeInfo> txtNotices = [], picNotices = [];

    /// <summary>
    /// Shows the user agreement first. Without notices it goes on to the entry page, unless the player asked to see them.
    /// </summary>
    public static void Show(bool force) => UserAgreement.Show(() => Client.Notice.QueryNotice(success =>
    {
        if (success && (force || Client.Notice.Count > 0))
            UI.Load.ShowUI<GameNotice>(ThisInfo);
        else
            EnterServer.Show();
    }));

    public override void SetData()
    {
        txtNotices = Client.Notice.GetNoticeList(NoticeType.Text);
        TextPage.Object.Active = txtNotices.Count > 0;
        TextPage.SetInfo(txtNotices);
        picNotices = Client.Notice.GetNoticeList(NoticeType.Pic);
        PicPage.Object.Active = picNotices.Count > 0;
        PicPage.SetInfo(picNotices);
        goNoNotice.Active = txtNotices.Count + picNotices.Count == 0;
    }

    public void ShowEnterServer() => EnterServer.Show();

    public override void HideItem(Action? onDone = null)
    {
        Client.Notice.ReleaseNotices();
        base.HideItem(onDone);
    }
}
