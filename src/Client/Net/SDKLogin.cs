/*
 * Links the game's login events with SDKManager in both directions. OnStarted names _UserCallback
 * as the receiver of the platform's answers; from there a login goes through LoginCallback to
 * LoginManager, and a binding goes to LoginManager directly. The other way, the listener methods
 * ask IsSupport before using an optional feature, and otherwise fall back, show a tip or do
 * nothing.
 */
using GameUI;

namespace GameClient;

/// <summary>Signs in with the accounts of the platform that the game was got from, as far as that platform offers it.</summary>
public class SDKLogin : Component, ILoginListener
{
    protected override void OnStarted() => SDKManager.SetUserCallback(Object.Name, nameof(_UserCallback));

    public void OnLoginInit(bool isSuccess) { }

    public void OnLoginSuccess(LoginInfo loginInfo) => Note($"SDKLogin Success UserID: {loginInfo.UserID}");

    /// <summary>
    /// Serves platform failures too, through LoginCallback. It ends one wait and shows the text as
    /// a passing tip, whatever the error's type.
    /// </summary>
    public void OnLoginFail(ErrorCode code)
    {
        Client.Network.CloseWaiting();
        Note($"SDKLogin Fail Code:{code.Code}  Desc{code.Desc}");
        TextTip.Show(code.Info);
    }

    public void OnLogout()
    {
        if (SDKManager.IsLogined() && SDKManager.IsSupport("Logout"))
            SDKManager.Logout();
    }

    /// <summary>
    /// Without support for changing users, it signs the user out instead, if the platform offers
    /// that.
    /// </summary>
    public void OnChangeUser()
    {
        if (SDKManager.IsLogined() && SDKManager.IsSupport("ChangeUser"))
            SDKManager.ChangeUser();
        else
            OnLogout();
    }

    public void OnBind(bool isSuccess, bool isNew) => SDKManager.OnBind(isSuccess, isNew);

    public void OpenUserCenter()
    {
        if (SDKManager.IsSupport("OpenUserCenter"))
            SDKManager.OpenUserCenter();
        else
            TextTip.Show("当前不支持打开用户中心！");
    }

    public void OnShowFloatView(bool isShow)
    {
        if (SDKManager.IsSupport("ShowFloatView"))
            SDKManager.ShowFloatView(isShow);
    }

    public void OnQuit(Action<bool>? onDone)
    {
        var supported = SDKManager.IsSupport("Quit");
        // The report must go out before Quit, which may end the game.
        OnLoginServer(3);
        if (supported)
            SDKManager.Quit();
        // Tells the caller whether the platform has taken over quitting; on false the caller has
        // to do it.
        onDone?.Invoke(supported);
    }

    public void OnHome()
    {
        if (SDKManager.IsSupport("Home"))
            SDKManager.Home();
    }

    /// <summary>
    /// Passes the type on unchanged with the chosen server. Before a server is chosen nothing is
    /// reported.
    /// </summary>
    public void OnLoginServer(int type)
    {
        if (SDKManager.IsSupport("OnLoginServer") && Client.Network.NowServer is { } server)
            SDKManager.OnLoginServer(new JObject
            {
                ["Type"] = type, ["Server_Id"] = server.UUID, ["Server_Name"] = server.Name, ["Open_Id"] = Client.Login.Info.OpenUID,
            }.ToString());
    }

    /// <summary>What the platform tells about its user; the text may hold their login, so it is not logged.</summary>
    public void _UserCallback(string message)
    {
        var answer = JObject.Parse(message);
        var code = answer["code"].OptEnum(UserResultCode.None);
        var text = answer["msg"].OptString();
        Note($"SDKLogin UserCallback code={code}");
        // Other codes, such as LogoutSuccess or ChangeUserSuccess, have no effect here beyond the
        // log line.
        switch (code)
        {
            case UserResultCode.LoginSuccess:
                LoginCallback(true, text);
                break;
            case UserResultCode.LoginFailed:
                LoginCallback(false);
                break;
            case UserResultCode.BindAccount:
                LoginManager.Ins.ThirdBind(text);
                break;
        }
    }

    /// <summary>
    /// The text is the platform's login data, handed to LoginManager as it came; a failure carries
    /// none and becomes error 3016.
    /// </summary>
    public void LoginCallback(bool isSuccess, string text = "")
    {
        if (!isSuccess)
        {
            OnLoginFail(new(3016, ErrorCodeType.Retry, "登陆失败，请重新尝试登陆！"));
            return;
        }
        LoginManager.Ins.ThirdLogin(text);
    }

    /// <summary>A line for those who have switched logging on.</summary>
    static void Note(string text)
    {
        if (Client.Config.IsLogEnable)
            Log.Info("[Client] " + text);
    }
}
