/*
 * Goes through the login, registration, agreement and notice pages, then enters the server and
 * waits for the main interface. Most pages are opened directly, but the login itself is real: it
 * brings up the agreement, which has to be tapped before the notices are expected.
 */
using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>Every page from the login to the game, and the way back.</summary>
sealed class Login : IFeature
{
    public string? Account => null;

    public void Walk(Guide guide)
    {
        guide.Expect<LoginUI>(30);
        guide.Picture("Login");
        guide.Screen("Register", RegisterUI.Show);
        guide.Screen("PlatformLogin", () =>
        {
            SDKLoginUI.Show();
            Client.Network.CloseWaiting(); // No platform answers here.
        });
        guide.Screen("PublisherLogin", QeldPassUI.Show);
        // The method is taken from the page that the step above leaves open, as that step passes
        // no close action.
        guide.Screen("PublisherRegister", guide.Expect<QeldPassUI>().ShowRegister);
        guide.Screen("PublisherPassword", guide.Expect<QeldPassUI>().ShowFindPassword);
        guide.Screen("IdentityCard", BindCardUI.Show, () => UI.Tip.CloseUI<BindCardUI>(BindCardUI.ThisInfo));

        Client.Login.Login("grown", "grown");
        var agreement = guide.Expect<UserAgreement>();
        guide.Picture("UserAgreement");
        guide.Tap(agreement.btnAgree);
        guide.Expect<GameNotice>();
        guide.Picture("LoginNotices");
        guide.Screen("EnterServer", EnterServer.Show);
        guide.Screen("ServerList", ServerList.Show, EnterServer.Show);
        guide.Screen("Loading", () => LoadingBar.Show("正在驶向晓城……", null));
        EnterServer.DoEnter();
        guide.Expect<MainUI>(30);
    }
}
