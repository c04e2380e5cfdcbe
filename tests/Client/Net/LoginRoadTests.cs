/*
 * Plays the client from sign-in to the city through its own screens while a LocalServer in the
 * same process answers. The constructor starts that server and points the client's settings at it;
 * the tests then call the screens' methods and wait with Until, because replies arrive some frames
 * later. Page waits for a screen and hands it out, while Notice and Message read what the player
 * is told. Cut takes the server away, in mid-test or from Dispose, and isGone keeps that from
 * happening twice.
 */
using GameClient;
using GameUI;
using Server;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack;

namespace Tests;

/// <summary>Tests the path from the update screen to the city and back, against the local server.</summary>
public class LoginRoadTests : ClientTest
{
    /// <summary>
    /// Notices are compared with this text character by character, so it has to match what the
    /// client shows when a service can't be reached.
    /// </summary>
    const string Lost = "网络访问异常，请检查网络连接是否正常！";

    readonly LocalServer server;
    bool isGone;

    public LoginRoadTests()
    {
        server = StartServer();
        Use(server.Address);
    }

    /// <summary>
    /// Replaces the placeholder in the local addresses: with address A, "{server}/x" becomes "A/x".
    /// The hook must be set before InitConfig, which loads the settings it changes.
    /// </summary>
    static void Use(string address)
    {
        ModConfig.Adjust = settings =>
        {
            // The keys are copied first, because the loop writes to the object whose keys it
            // walks.
            var addresses = settings["Local"].AsObject()["URL"].AsObject();
            foreach (var service in addresses.Keys.ToArray())
                addresses[service] = addresses[service].AsString().Replace("{server}", address);
        };
        Client.Config.InitConfig(BuiltContent.Settings);
        // Set after InitConfig, so that the loaded settings can't overwrite it.
        Client.Config.IsInReview = false;
    }

    /// <summary>
    /// Waits until the page is the current one before fetching it, so callers can act on the result
    /// at once. A page that never comes fails in Until, not as a null here.
    /// </summary>
    static T Page<T>(UIType type) where T : BaseUI
    {
        Until(() => UI.Load.CurrentLoad == type, 1 / 60f);
        return UI.Load.GetBaseUI<T>(type)!;
    }

    /// <summary>
    /// Empty if the notice doesn't exist or isn't showing, so the text of one that was closed can't
    /// satisfy a later wait.
    /// </summary>
    static string Notice => UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice) is { } tip && tip.State == BaseItem.StateEnum.Show ? tip.labText.Value : "";
    /// <summary>
    /// Needs a text tip that exists already; callers have to make sure that one has been shown.
    /// </summary>
    static string Message => UI.Tip.GetBaseUI<TextTip>(UIType.Tip_Text)!.labTipText.Value;

    [Fact]
    public void A_new_player_registers_enters_leaves_and_comes_back()
    {
        Client.Update.DoUpdate(null);
        Page<LoginUI>(UIType.Load_Login).ShowRegister();
        var register = Page<RegisterUI>(UIType.Load_Register);
        (register.inputAccount.Value, register.inputPassword.Value, register.inputRepeat.Value) = ("xiaozhou", "secret1", "secret1");
        register.Register();

        var agreement = Page<UserAgreement>(UIType.Load_UserAgreement);
        agreement.LastPage();
        Assert.StartsWith("1/", agreement.txtPage.Value);
        // The card form belongs to UI.Tip although its type starts with Load_, so Page, which
        // looks in UI.Load, can't fetch it.
        var card = UI.Tip.GetBaseUI<BindCardUI>(UIType.Load_BindCard)!;
        (card.inputName.Value, card.inputCard.Value) = ("小舟", "110105851231123");
        card.BindCard();
        // The form closes some frames after BindCard, and the agreement is accepted only then.
        Until(() => card.State == BaseItem.StateEnum.Hide);
        agreement.Agree();

        var notices = Page<GameNotice>(UIType.Load_GameNotice);
        Assert.True(notices.TextPage.Object.Active);
        notices.ShowEnterServer();
        Assert.Equal(0, Client.Notice.Count);
        Page<EnterServer>(UIType.Load_EnterServer).ChangeServer();
        Page<ServerList>(UIType.Load_SelectServer);
        // The argument is a position counted from zero: 2 selects the server whose ID is "3", as
        // checked below.
        Client.Network.SelectServer(2);
        EnterServer.DoEnter();
        Until(() => Client.IsInited && UI.Load.CurrentLoad == UIType.None, 1 / 60f);
        Assert.False(LoadingBar.IsShowing);
        Assert.Equal("3", Client.Network.NowServer!.ID);

        Client.Login.Logout();
        Assert.False(Client.IsInited);
        var login = Page<LoginUI>(UIType.Load_Login);
        // The account survives the sign-out and fills the form, which is why Login can be called
        // below without typing anything.
        Assert.Equal("xiaozhou", login.inputAccount.Value);
        Seconds(1);
        Assert.Equal(UIType.Load_Login, UI.Load.CurrentLoad); // There is no automatic sign-in after a sign-out.
        login.Login();
        Page<GameNotice>(UIType.Load_GameNotice).ShowEnterServer();
        Assert.Equal("枫林口", Page<EnterServer>(UIType.Load_EnterServer).txtCurrentServer.Value);

        // Developers reset their account here; then it can enter as before.
        lock (server.World.Lock)
        {
            // The key joins the ID of the chosen server and the player's OpenUID, as in "3_" plus
            // the UID. Both the change and the save happen under the world's lock, since the
            // server uses the same world while the test runs.
            server.World.FindPlayer($"3_{Client.Login.Info.OpenUID}")!.Notes["IsDeveloper"] = true;
            server.World.Storage.Save();
        }
        var answers = new List<string>();
        // Notes the action and return code of each answer. The reset is expected to come second:
        // the client first signs in again with ReConnect.
        Client.EventMgr.AddSysListener(EventEnum.System_PackOnResponse, (_, args) => answers.Add($"{((PackItem)args[0]).A} {((PackItem)args[0]).RetCode.Code}"));
        GMMenu.ResetAccount();
        Until(() => answers.Count == 2, 1 / 60f);
        Assert.Equal(["ReConnect 0", "GM_ResetAll 0"], answers);

        // A computer whose clock is two days ahead counts the server's days all the same.
        App.Clock = new FrameClock(Clock.GetUtcNow().AddDays(2));
        // The listener is added before the entry, so a change of day that is wrongly seen while
        // entering would count, too.
        var newDays = 0;
        Client.EventMgr.AddSysListener(EventEnum.System_OverDay, (_, _) => newDays++);
        EnterServer.DoEnter();
        Until(() => Client.IsInited, 1 / 60f);
        Seconds(5);
        Assert.Equal(0, newDays);
        // Two days are 172,800 seconds, so a difference of at most 2 shows that the time doesn't
        // come from the computer's shifted clock.
        Assert.InRange(Client.System.NowTimeStamp - Clock.GetUtcNow().ToUnixTimeSeconds(), -2, 2);
    }

    [Fact]
    public void Players_sign_in_with_the_publishers_accounts_on_its_platform()
    {
        // The platform has to be offered first and the settings loaded again after it, because the
        // constructor loaded them without a platform.
        PhoneServices.Offer("com.vostrel.SDKManager", new Platform());
        Use(server.Address);
        Client.Login.InitLogin();
        var page = Page<QeldPassUI>(UIType.Load_QeldPass);
        page.ShowRegister();
        (page.inputNewUsername.Value, page.inputNewPassword.Value, page.inputRepeat.Value) = ("xiao_1", "abcde", "abcde");
        page.DoRegister();
        // "abcde" has 5 characters, one fewer than the 6 the message asks for, so the page refuses
        // it and stays open for the next try.
        Assert.Equal("密码错误，请输入6-16个字母或数字且不含特殊字符", Message);
        page.inputNewPassword.Value = page.inputRepeat.Value = "secret.1";
        page.DoRegister();
        Page<UserAgreement>(UIType.Load_UserAgreement);
        Assert.NotEqual(0, Client.Login.Info.UserID);
        Assert.Equal("xiao_1", Client.Login.QeldPass.Username);
        // Looks for the typed password in clear text in the files the client has written. Those
        // ending in ".unfinished" are left out.
        foreach (var file in Directory.GetFiles(App.DataFolder, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".unfinished")))
            Assert.DoesNotContain("secret.1", ReadShared(file));
    }

    /// <summary>
    /// The client is still running and may have the file open. Sharing for writing and deleting
    /// lets this handle coexist with such a writer, where File.ReadAllText would fail.
    /// </summary>
    static string ReadShared(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        return new StreamReader(stream).ReadToEnd();
    }

    [Fact]
    public void The_guest_of_this_machine_returns_whatever_it_has_forgotten()
    {
        Client.Login.InitLogin();
        var guest = PlayAsGuest();
        // What happens between two guest sign-ins: nothing, all preferences lost, a different
        // password stored, or another account registered over the guest's. After each of them the
        // same user ID must come back.
        Action[] troubles =
        [
            () => { },
            Preferences.Clear,
            () => ZorvPlugin.Security.PlayerPrefsAES.SetString(LoginInfo.PASSWORD, "an older one"),
            () =>
            {
                Client.Login.Register("xiaozhou", "secret1");
                // Register returns before the reply is in, so the test waits for the account and
                // its server before it goes on to sign out the next time.
                Until(() => Client.Network.NowServer is not null && Client.Login.Info.Account == "xiaozhou", 1 / 60f);
            },
        ];
        foreach (var trouble in troubles)
        {
            Client.Login.Logout();
            Page<LoginUI>(UIType.Load_Login);
            trouble();
            // Runs after the trouble, so that the login is set up on the altered state and not on
            // what it held before.
            Client.Login.InitLogin();
            Assert.Equal(guest, PlayAsGuest());
        }
    }

    /// <summary>
    /// Signs in as a guest and returns the user ID. QuickLogin may ask something in a notice first
    /// or sign in directly, so the first wait accepts either, and a notice is answered with OK.
    /// </summary>
    int PlayAsGuest()
    {
        Client.Login.QuickLogin();
        Until(() => Notice != "" || Client.Login.Info.UserID != 0, 1 / 60f);
        if (Notice != "")
            UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice)!.OkButton();
        // The ID alone tells only that the sign-in succeeded. Waiting for the login page to go as
        // well leaves the client on a settled screen for the next step.
        Until(() => Client.Login.Info.UserID != 0 && UI.Load.CurrentLoad != UIType.Load_Login, 1 / 60f);
        return Client.Login.Info.UserID;
    }

    [Fact]
    public void Whatever_fails_leaves_the_player_a_way_on()
    {
        Client.Login.InitLogin();
        Client.Login.Login("nobody", "secret1");
        // Message fails without a text tip, so the tip's existence is awaited before its text is
        // read.
        Until(() => UI.Tip.GetBaseUI(UIType.Tip_Text));
        Assert.NotEqual("", Message);
        Assert.Equal(UIType.Load_Login, UI.Load.CurrentLoad);

        Client.Login.Login("grown", "grown");
        Page<UserAgreement>(UIType.Load_UserAgreement);
        // Nothing is expected to listen on this port, so the request for the notices fails at
        // once.
        Client.Config.NoticeURL = "http://127.0.0.1:1/";
        Page<UserAgreement>(UIType.Load_UserAgreement).Agree();
        Until(() => Notice == Lost);
        // The address is restored before OK is pressed, because OK repeats the request and must
        // now succeed.
        Client.Config.NoticeURL = server.Address + "/notice";
        UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice)!.OkButton();
        Page<GameNotice>(UIType.Load_GameNotice).ShowEnterServer();

        // The game server refuses the token, so the login starts over.
        Client.Login.Info.Token = "stolen";
        EnterServer.DoEnter();
        // Either a notice or the login page will do; what counts is that the client doesn't start
        // with a refused token.
        Until(() => Notice != "" || UI.Load.CurrentLoad == UIType.Load_Login, 1 / 60f);
        Assert.False(Client.IsInited);
    }

    /// <summary>
    /// Each row pairs the moment at which the server goes away with the notice that must follow.
    /// For UI_EnterDialog no listener is added: the test cuts the server itself once the entry page
    /// is open.
    /// </summary>
    [Theory]
    [InlineData(EventEnum.System_Login, Lost)] // The server list is unavailable.
    [InlineData(EventEnum.UI_EnterDialog, "获取配置信息出错！")] // The page of the entry is open.
    [InlineData(EventEnum.System_PackOnRequest, Lost)] // The game server does not answer.
    [InlineData(EventEnum.System_EnterGame, Lost)] // The player is in the city.
    public void When_all_services_vanish_a_notice_tells_it_and_leads_on(EventEnum moment, string message)
    {
        Client.Login.InitLogin();
        if (moment != EventEnum.UI_EnterDialog)
            Client.EventMgr.AddSysListener(moment, (_, _) => Cut());
        Client.Login.Login("grown", "grown");
        // With the server gone at System_Login the client never gets as far as the agreement, so
        // these pages are skipped.
        if (moment != EventEnum.System_Login)
        {
            Page<UserAgreement>(UIType.Load_UserAgreement).Agree();
            Page<GameNotice>(UIType.Load_GameNotice).ShowEnterServer();
            if (moment == EventEnum.UI_EnterDialog)
                Cut();
            EnterServer.DoEnter();
        }
        Until(() => Notice == message, 1 / 60f);
        // A waiting sign left on the screen would tell the player that something is still going
        // on.
        Assert.False(UI.Tip.GetBaseUI(UIType.Tip_Waiting) is { } waiting && waiting.State == BaseItem.StateEnum.Show);

        // The player leaves, and hears that the update service is gone, too.
        if (message == Lost)
            UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice)!.NoButton();
        else
            Client.Login.Logout();
        // Both ways out end on the update page, where the next request fails with the same text.
        // Checking the page too keeps the first notice from ending this wait.
        Until(() => Notice == Lost && UI.Load.CurrentLoad == UIType.Load_Update, 1 / 60f);
        IgnoreErrors();
    }

    /// <summary>
    /// Writing to /dev/full, a Linux device, fails as on a full disk and brings the message about
    /// space; the failure in the other row brings the general one.
    /// </summary>
    [Theory]
    [InlineData("", "客户端初始化异常！")]
    [InlineData("/dev/full", "磁盘满了，请腾出一些空间再试")]
    public void A_module_that_fails_gets_another_chance(string file, string message)
    {
        Client.Login.InitLogin();
        Client.Login.Login("grown", "grown");
        Page<UserAgreement>(UIType.Load_UserAgreement).Agree();
        Page<GameNotice>(UIType.Load_GameNotice).ShowEnterServer();
        Client.Network.SelectServer(1);
        var broken = new SceneObject("broken").Add<Broken>();
        broken.File = file;
        // Added before the entry, so that its InitInfo runs, and throws, while the game is
        // starting.
        Client.modulesList.Add(broken);
        EnterServer.DoEnter();
        Until(() => Notice == message, 1 / 60f);
        Assert.False(Client.IsInited);
        TakeError();

        // With null, InitInfo writes nothing. It is set before OK, which starts the modules once
        // more on the same server.
        broken.File = null;
        UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice)!.OkButton();
        Until(() => Client.IsInited && UI.Load.CurrentLoad == UIType.None, 1 / 60f);
        Assert.Equal("2", Client.Network.NowServer!.ID);
    }

    /// <summary>Can't start while it has a file that nobody can write.</summary>
    sealed class Broken : ClientModule
    {
        /// <summary>
        /// The path to write to; null lets the module start normally.
        /// </summary>
        public string? File;

        public override void InitInfo(JObject json)
        {
            // The full name in the next line is needed because the field File hides the class.
            if (File is not null)
                System.IO.File.WriteAllText(File, "text");
        }
    }

    /// <summary>
    /// May be called repeatedly: an event that triggers it can occur again, and Dispose calls it
    /// after each test. The flag is set before the server is disposed, so a call in between returns
    /// at once.
    /// </summary>
    void Cut()
    {
        if (isGone)
            return;
        isGone = true;
        server.Dispose();
    }

    public override void Dispose()
    {
        Cut();
        base.Dispose();
    }

    public sealed class Platform
    {
        /// <summary>
        /// True for these two names, false for anything else, null included. With them InitLogin
        /// leads to the QeldPass page instead of the game's own login page.
        /// </summary>
        public bool isSupport(string feature) => feature is "Login" or "QeldPass";
    }
}
