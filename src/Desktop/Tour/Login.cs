using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>Every page from the login to the game, and the way back. What comes after it on the tour is signed in.</summary>
sealed class Login : IFeature
{
    const string Account = "grown";

    public int Order => 2;

    public void Walk(Guide guide)
    {
        guide.Until(() => IsOpen(UIType.Load_Login));
        guide.Screen("Login", () => LoginUI.Show("", ""));
        guide.Screen("Register", RegisterUI.Show);
        guide.Screen("PlatformLogin", () =>
        {
            SDKLoginUI.Show();
            Client.Network.CloseWaiting(); // No platform answers here.
        });
        guide.Screen("PublisherLogin", QeldPassUI.Show);
        guide.Screen("PublisherRegister", () => Page<QeldPassUI>(UIType.Load_QeldPass).ShowRegister());
        guide.Screen("PublisherPassword", () => Page<QeldPassUI>(UIType.Load_QeldPass).ShowFindPassword());
        guide.Screen("IdentityCard", BindCardUI.Show, () => UI.Tip.CloseUI<BindCardUI>(BindCardUI.ThisInfo));

        Client.Login.Login(Account, Account);
        guide.Until(() => IsOpen(UIType.Load_UserAgreement));
        guide.Screen("UserAgreement", () => { });
        Page<UserAgreement>(UIType.Load_UserAgreement).Agree();
        guide.Until(() => IsOpen(UIType.Load_GameNotice));
        guide.Screen("LoginNotices", () => { });
        Enter(guide);

        Client.Login.Logout();
        guide.Until(() => IsOpen(UIType.Load_Login));
        SignIn(guide, Account);
        guide.Screen("EnterServer", () => { });
        guide.Screen("ServerList", () =>
        {
            ServerList.Show();
            guide.Until(() => IsOpen(UIType.Load_SelectServer));
        }, EnterServer.Show);
        guide.Screen("Loading", () => LoadingBar.Show("正在驶向晓城……", null));
        Enter(guide);
    }

    /// <summary>From the login page to the page of the entry. The user agreement was read before.</summary>
    static void SignIn(Guide guide, string account)
    {
        Client.Login.Login(account, account);
        guide.Until(() => IsOpen(UIType.Load_GameNotice));
        EnterServer.Show();
    }

    /// <summary>Into the chosen server, until the loading bar is gone.</summary>
    static void Enter(Guide guide)
    {
        EnterServer.DoEnter();
        guide.Until(() => Client.IsInited && IsOpen(UIType.None));
    }

    /// <summary>Leaves the game and comes back with another account: <c>new</c> begins afresh each time.</summary>
    public static void As(Guide guide, string account)
    {
        Client.Login.Logout();
        guide.Until(() => IsOpen(UIType.Load_Login));
        SignIn(guide, account);
        Enter(guide);
    }

    static bool IsOpen(UIType page) => UI.Load.CurrentLoad == page;
    static T Page<T>(UIType page) where T : BaseUI => UI.Load.GetBaseUI<T>(page)!;
}
