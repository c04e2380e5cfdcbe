/*
 * Leads a new player from the login page into the game and then signs in twice more. Walk looks at
 * the pages of other channels, then Register creates the account and ChooseServer picks the server
 * that the game is entered on. Return comes last, because it needs the character and the
 * remembered account that the earlier steps have left behind. The methods pass nothing to each
 * other but the page that is open.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Every page from the login to the game, and the way back.</summary>
sealed class Login : IFeature
{
    /// <summary>
    /// There is no account to start with: Walk begins at the login page and registers its own.
    /// </summary>
    public string? Account => null;

    public void Walk(Guide guide)
    {
        guide.Expect<LoginUI>(30);
        guide.Picture("Login");
        guide.Back();
        guide.Expect<NoticeTip>();
        guide.Tap("取消");
        ShowPagesOfOtherChannels(guide);
        Register(guide);
        ChooseServer(guide);
        guide.Tap("开始游戏");
        guide.Expect<LoadingBar>();
        guide.Picture("Loading", seconds: .5f);
        // Looks at what lies under a point near the corner. Something must be hit there and it
        // must belong to ModLoad; if nothing is hit, the pattern fails and so does the check.
        guide.Expect(Sight.HitAt(new(10, 10)) is { } cover && cover.Object.GetAbove<ModLoad>(), "the loading page to take the pointer");
        guide.Until(() => Client.IsInited && !LoadingBar.IsShowing);
        Return(guide);
    }

    /// <summary>
    /// Opens the pages by direct calls, as the walk's own login does not lead to them. The last
    /// step shows LoginUI again, which Register needs in front.
    /// </summary>
    static void ShowPagesOfOtherChannels(Guide guide)
    {
        guide.Screen("PlatformLogin", () =>
        {
            SDKLoginUI.Show();
            Client.Network.CloseWaiting(); // No platform answers here.
        });
        guide.Screen("PublisherLogin", QeldPassUI.Show);
        guide.Tap("注册通行证");
        guide.Picture("PublisherRegister");
        // Pressed with nothing typed, to meet the message that asks for a name.
        guide.Tap("注册并登录");
        guide.ExpectMessage("请输入用户名");
        guide.Screen("PublisherPassword", guide.Expect<QeldPassUI>().ShowFindPassword, () => LoginUI.Show("", ""));
    }

    /// <summary>
    /// Tries the ways that must fail before the one that works. The login with the new name has to
    /// come before the registration, since afterwards the account would exist and the message would
    /// not come.
    /// </summary>
    static void Register(Guide guide)
    {
        guide.Tap("游客登录");
        guide.ExpectText("会造成数据丢失");
        guide.Tap("取消");
        guide.Type("请输入账号", "tingyu");
        guide.Type("请输入密码", "secret123");
        guide.Press(Key.Return);
        guide.ExpectMessage("账号不存在");

        guide.Tap("注册账号");
        guide.Expect<RegisterUI>();
        guide.Type("inputAccount", "tingyu");
        guide.Type("inputPassword", "secret123");
        guide.Type("inputRepeat", "secret123");
        guide.Picture("Register");
        guide.Tap("注册并登录");

        guide.Expect<BindCardUI>();
        guide.Picture("IdentityCard");
        // The first press finds both fields empty and must be refused; the second, after typing,
        // goes through.
        guide.Tap("提交");
        guide.ExpectMessage("请输入姓名");
        guide.Type("inputName", "听雨");
        guide.Type("inputCard", "11010119900307663X");
        guide.Tap("提交");
        guide.ExpectMessage("实名注册成功");
        guide.ExpectClosed<BindCardUI>();

        guide.Expect<UserAgreement>();
        guide.Picture("UserAgreement");
        guide.Tap("同意");
        guide.Expect<GameNotice>();
        guide.Picture("Notices");
        guide.Tap("知道了");
    }

    static void ChooseServer(Guide guide)
    {
        var entry = guide.Expect<EnterServer>();
        guide.Picture("EnterServer");
        guide.Tap(entry.txtCurrentServer);
        guide.Expect<ServerList>();
        guide.Picture("ServerList");
        guide.Tap(guide.Cell<ServerSectionItem>("001--010区"));
        guide.Tap(guide.Cell<ServerItem>("晓渡口"));
        // The server's name also stands in the list, so the search is limited to EnterServer,
        // where it proves that the choice was taken over.
        guide.ExpectText("晓渡口", within: guide.Expect<EnterServer>());

        // A second look at the list changes nothing.
        guide.Visit<ServerList>(guide.Expect<EnterServer>().txtCurrentServer);
        guide.ExpectText("晓渡口", within: guide.Expect<EnterServer>());

        guide.Visit<UserAgreement>("goAgreement");
        guide.Expect<EnterServer>();
    }

    /// <summary>Who comes back finds the own character in the list of servers.</summary>
    static void Return(Guide guide)
    {
        Client.Login.Logout();
        guide.Expect<LoginUI>(30);
        guide.Tap("登录");
        // The notices come up again after this login and cover EnterServer until they are closed.
        guide.Tap("知道了");
        guide.Tap(guide.Expect<EnterServer>().txtCurrentServer);
        guide.Expect(() => guide.Cell<ServerItem>("晓渡口").goPlayerInfo!.Active);
        guide.Picture("OwnServers");

        // The guest's button signs in with the account that the game remembers.
        var user = Client.Login.Info.UserID;
        // The user's ID is read before this call, so that the last check compares the account of
        // this login with that of the next.
        Client.Login.Logout();
        guide.Expect<LoginUI>(30);
        // In Register this button gave a warning that had to be cancelled. Here the next press
        // already closes the notices, so it must sign in directly.
        guide.Tap("游客登录");
        guide.Tap("知道了");
        guide.Expect<EnterServer>();
        guide.ExpectEqual(user, Client.Login.Info.UserID);
    }
}
