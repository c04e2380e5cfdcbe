namespace GameUI;

/// <summary>The background of all pages from the login to the entry: the scene, the title, and the version and account.</summary>
public class HomePage : BaseItem
{
    public SceneObject goFullTitle;
    public SceneObject goCenterTitle;
    public SceneObject goCornerTitle;
    public SceneObject goHeroes;
    public SceneObject goSmallPrint;
    public Text txtInfo;

    /// <summary>How much higher the heroes stand behind a form.</summary>
    public Vector2 raised;

    static UIType Page => UI.Load.CurrentLoad;

    protected override void OnCreated()
    {
        Client.EventMgr.AddSysListener(EventEnum.System_Login, RefreshInfo);
        Client.EventMgr.AddSysListener(EventEnum.System_Logout, RefreshInfo);
        UI.Input.OnBack += Quit;
    }

    protected override void OnDestroyed()
    {
        if (Client.EventMgr)
        {
            Client.EventMgr.RemoveSysListener(EventEnum.System_Login, RefreshInfo);
            Client.EventMgr.RemoveSysListener(EventEnum.System_Logout, RefreshInfo);
        }
        if (UI.Ins && UI.Input)
            UI.Input.OnBack -= Quit;
    }

    public override void ShowItem(Action? onDone = null)
    {
        base.ShowItem(onDone);
        var isEntry = Page == UIType.Load_EnterServer;
        var isLogin = Page is UIType.Load_Login or UIType.Load_Register;
        goFullTitle.Active = isEntry;
        goCornerTitle.Active = isLogin;
        goCenterTitle.Active = !isEntry && !isLogin;
        goHeroes.Active = goSmallPrint.Active = isEntry || isLogin || Page is UIType.Load_SDKLogin or UIType.Load_QeldPass;
        goHeroes.Rect!.AnchoredPosition = isEntry ? Vector2.Zero : raised;
        RefreshInfo();
    }

    void RefreshInfo(EventEnum type, object[] args) => RefreshInfo();

    void RefreshInfo()
    {
        var (config, account) = (Client.Config, Client.Login.Info);
        var version = $"版本：{Client.Update.CurrentVersion} ({config.Channel},{config.Platform},{App.EngineVersion})";
        txtInfo.Value = account.UserID == 0 ? version : $"账号：{account.UserID} ({config.Environment})\n{version}";
    }

    /// <summary>The back key quits the game on pages that have no previous page.</summary>
    void Quit()
    {
        if (!Object.ActiveInTree || Page is not (UIType.Load_EnterServer or UIType.Load_Login or UIType.Load_QeldPass or UIType.Load_SDKLogin))
            return;
        Client.Login.Quit(isHandled =>
        {
            if (!isHandled)
                NoticeTip.AskToQuit();
        });
    }
}
