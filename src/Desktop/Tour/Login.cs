using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>Every page from the login to the game. What comes after it on the tour is signed in.</summary>
sealed class Login : IFeature
{
    public int Order => 2;

    public void Walk(Guide guide)
    {
        guide.Until(() => UI.Load.GetBaseUI(UIType.Load_Login));
        guide.Screen("Login", () => LoginUI.Show("", ""));
        guide.Screen("Register", RegisterUI.Show);
        guide.Screen("PlatformLogin", () =>
        {
            SDKLoginUI.Show();
            Client.Network.CloseWaiting();
        });
        guide.Screen("PublisherLogin", QeldPassUI.Show);
        guide.Screen("PublisherRegister", () => UI.Load.GetBaseUI<QeldPassUI>(UIType.Load_QeldPass)!.ShowRegister());
        guide.Screen("PublisherPassword", () => UI.Load.GetBaseUI<QeldPassUI>(UIType.Load_QeldPass)!.ShowFindPassword());
        guide.Screen("IdentityCard", BindCardUI.Show, () => UI.Tip.CloseUI<BindCardUI>(BindCardUI.ThisInfo));

        Client.Login.Login("grown", "grown");
        guide.Until(() => UI.Load.CurrentLoad == UIType.Load_UserAgreement);
        guide.Screen("UserAgreement", () => { });
        UI.Load.GetBaseUI<UserAgreement>(UIType.Load_UserAgreement)!.Agree();
        guide.Until(() => UI.Load.CurrentLoad == UIType.Load_GameNotice);
        guide.Screen("LoginNotices", () => { });
        EnterServer.Show();
        guide.Screen("EnterServer", () => { });
        guide.Screen("ServerList", () =>
        {
            ServerList.Show();
            guide.Until(() => UI.Load.CurrentLoad == UIType.Load_SelectServer);
        }, EnterServer.Show);
        guide.Screen("Loading", () => LoadingBar.Show("正在驶向晓城……", null), EnterServer.Show);
        Enter(guide);
    }

    /// <summary>Into the game with the account that is signed in, until the city shows.</summary>
    static void Enter(Guide guide)
    {
        EnterServer.DoEnter();
        guide.Until(() => Client.IsInited && UI.Load.CurrentLoad == UIType.None);
    }
}
