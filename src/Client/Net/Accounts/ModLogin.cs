using GameUI;

namespace GameClient;

/// <summary>Signs accounts in and out: the game's own, those of the platform and those of the publisher.</summary>
public class ModLogin : ClientModule
{
    const string HuaweiTVChannel = "810031";

    ILoginListener loginListener;

    public LoginInfo Info { get; internal set; } = new();

    /// <summary>Set by the first sign-out of a run. After it the login pages no longer sign in by themselves.</summary>
    public bool IsLogout { get; private set; }

    public QeldPassLogin QeldPass => Object.GetOrAdd<QeldPassLogin>();

    static ModConfig Config => Client.Config;
    static LoginManager Manager => LoginManager.Ins;

    /// <summary>The game is up to date: opens the page on which the player signs in.</summary>
    public void InitLogin()
    {
        Info = new()
        {
            LoginURL = Config.LoginURL, Platform = Config.Platform, Channel = Config.Channel, DeviceID = Config.DeviceID,
            SubPackID = Config.SubPackID, PType = Config.PType, VersionCode = Config.VersionCode,
        };
        if (Info.Account != "" && Info.Channel == HuaweiTVChannel)
            Config.IsThirdLogin = Info.Account.Contains("tv_huawei");
        loginListener = Config.IsThirdLogin ? Object.GetOrAdd<SDKLogin>() : Object.GetOrAdd<InternalLogin>();
        AtlasManager.Init();
        Manager.InitLogin(Info, loginListener, Config.IsLogEnable);
        if (!Config.IsInReview || Config.IsThirdLogin)
            return;
        Client.Network.ShowWaiting();
        SignInAgain();
    }

    /// <summary>Opens the page on which the player signs in.</summary>
    public void ShowLogin()
    {
        if (Config.IsThirdLogin)
            SDKLoginUI.Show();
        else
            LoginUI.Show(Info.Account, Info.Password);
    }

    /// <summary>Signs in with the remembered account, or as a new guest.</summary>
    void SignInAgain()
    {
        if (Info.Account == "")
            Manager.QuickLogin();
        else
            Manager.Login(Info.Account, Info.Password);
    }

    public void Login(string account, string password)
    {
        Client.Network.ShowWaiting();
        Manager.Login(account, password);
    }

    /// <summary>Makes an account and signs in with it.</summary>
    public void Register(string account, string password)
    {
        Client.Network.ShowWaiting();
        Manager.Register(account, password);
    }

    /// <summary>
    /// Signs in with the remembered account. The guest comes when there is none, when it is refused, and when he has played here before it.
    /// </summary>
    public void QuickLogin()
    {
        if (Info.Account == "")
            OfferGuest();
        else if (Info.Guest != "" && Info.Guest != Info.Account)
            LoginAsGuest();
        else
        {
            Client.Network.ShowWaiting();
            Manager.LoginAgain(onRefused: () =>
            {
                Client.Network.CloseWaiting();
                OfferGuest();
            });
        }
    }

    void OfferGuest() => NoticeTip.Ask("使用游客登录在删除游戏后会造成数据丢失，是否继续？", "继续", LoginAsGuest);

    void LoginAsGuest()
    {
        Client.Network.ShowWaiting();
        Manager.QuickLogin();
    }

    /// <param name="args">What a platform has told about its user.</param>
    public void ThirdLogin(string args)
    {
        Client.Network.ShowWaiting();
        Manager.ThirdLogin(args);
    }

    public void ThirdBind(string args) => Manager.ThirdBind(args);
    public void BindCard(string cardName, string cardID, Action<ErrorCode> callback) => Manager.BindCard(cardName, cardID, callback);
    public void ForgetPassword() => Manager.ForgetPassword();
    public void Logout() => Manager.Logout();
    public void ChangeUser() => NoticeTip.Warn("是否确定切换用户？", Manager.ChangeUser);

    public void OpenUserCenter()
    {
        if (Config.IsQeldPassEnable)
            QeldPass.OpenUserCenter();
        else
            Manager.OpenUserCenter();
    }

    /// <summary>Opens a page in the browser. On television its address is shown as a QR code.</summary>
    internal static void OpenPage(string address)
    {
        if (Config.IsTVMode)
            QRCodeDialog.Show(address);
        else
            App.OpenAddress(address);
    }

    /// <inheritdoc cref="ILoginListener.OnLoginServer"/>
    public void LoginServer(int type) => Manager.LoginServer(type);
    public void ShowFloatView(bool isShow) => Manager.ShowFloatView(isShow);

    /// <summary>The address of the page with the licence.</summary>
    public string UserAgreement() => Config.PublisherURL + "/ucenter/user/license.html";

    /// <param name="next">Receives whether the platform quits the game itself.</param>
    public void Quit(Action<bool>? next) => Manager.Quit(next);
    public void Home() => Manager.Home();

    /// <summary>Ends every kind of sign-in and fetches the list of servers.</summary>
    public void DoLoginSuccess(LoginInfo loginInfo)
    {
        Client.Network.CloseWaiting();
        Client.EventMgr.SendEvent(EventEnum.System_Login);
        Info = loginInfo;
        Config.IsLogEnable = loginInfo.IsTest;
        if ((!Config.IsThirdLogin || Config.IsQeldPassEnable) && !loginInfo.IsBindCard)
            BindCardUI.Show();
        Client.Network.NowServer = null; // An account that could not enter may have chosen it.
        Client.Network.QueryServer(null);
    }

    /// <summary>Resets the client and starts again with the update step.</summary>
    public void DoLogout()
    {
        IsLogout = true;
        Pointers.Selected = null; // A field tells its screen what was typed, which needs the player's data.
        ShowFloatView(false);
        UI.Ins.StopUI();
        UI.EventMgr.Reset();
        Client.EventMgr.SendEvent(EventEnum.System_Logout);
        Client.Ins.Reset();
        Scenes.Halt();
        UI.Ins.ResetUI();
        AtlasManager.Reset();
        AudioController.Instance.Reset();
        UI.Interface.LoadSceneAsync(UISceneName.SCENE_EMPTY);
        LoadingBar.Show("注销账户中...", () => Client.Update.DoUpdate(null));
    }
}
