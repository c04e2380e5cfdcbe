namespace GameUI;

/// <summary>The user agreement. Players accept it once before they enter, and can read it again later.</summary>
public class UserAgreement : LoadUI
{
    const string ReadKey = "ReadUserAgreement";

    public static BaseUIInfo ThisInfo = new(UIType.Load_UserAgreement, [UIItemName.LOAD_HOMEPAGE, "UI/Load/UserAgreement"]);

    public Text txtAgreement;
    public Text txtPage;
    public SceneObject btnAgree;
    public SceneObject btnRefuse;
    public SceneObject btnClose;

    int nowPage;
    string[] pages = [];
    Action? next;

    /// <summary>Continues immediately if the player has already agreed. Without <paramref name="next"/> it always opens.</summary>
    public static void Show(Action? next)
    {
        var skip = Client.Config.GetValue("ShowAgreement", "true") != "true" || Client.Config.IsInReview;
        var read = Preferences.GetInt(ReadKey, 0) == 1;
        if (next != null && (skip || read))
            next();
        else
            UI.Load.ShowUI<UserAgreement>(ThisInfo, page => page.SetData(read, next));
    }

    public void SetData(bool read, Action? next)
    {
        this.next = next;
        pages = Client.Words.GetUserProtocal();
        ShowPage(0);
        btnAgree.Active = btnRefuse.Active = !read;
        btnClose.Active = read;
    }

    public void ShowPage(int page)
    {
        if (page < 0 || page >= pages.Length)
            return;
        nowPage = page;
        txtAgreement.Value = pages[page];
        txtPage.Value = $"{page + 1}/{pages.Length}";
    }

    public void NextPage() => ShowPage(nowPage + 1);
    public void LastPage() => ShowPage(nowPage - 1);

    public void Agree()
    {
        Preferences.Set(ReadKey, 1);
        Preferences.Save();
        CloseAgreement();
    }

    public void CloseAgreement()
    {
        if (next == null)
            EnterServer.Show();
        else
            next();
    }

    public void Refuse() => NoticeTip.Warn("是否确定拒绝协议，退出游戏？", App.Quit);
}
