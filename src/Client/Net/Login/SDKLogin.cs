using GameUI;

namespace GameClient;

/// <summary>Lets the platform sign the player in, and tells the platform what becomes of it.</summary>
public class SDKLogin : Component, ILoginListener
{
    const string Failed = "登陆失败，请重新尝试登陆！";

    protected override void OnStarted() => SDKManager.SetUserCallback(Object.Name, nameof(_UserCallback));

    public void OnLoginInit(bool isSuccess) => SDKLoginUI.Show();

    public void OnLoginSuccess(LoginInfo loginInfo)
    {
        Note($"SDKLogin Success UserID: {loginInfo.UserID}");
        Client.Login.DoLoginSuccess(loginInfo);
    }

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
        else
            Client.Login.DoLogout();
    }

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

    public void OnQuit(Action<bool>? next)
    {
        Client.Login.LoginServer(3);
        var offered = SDKManager.IsSupport("Quit");
        if (offered)
            SDKManager.Quit();
        next?.Invoke(offered);
    }

    public void OnHome()
    {
        if (SDKManager.IsSupport("Home"))
            SDKManager.Home();
    }

    public void OnLoginServer(int type) => RoleReport.Send(type);

    /// <summary>The platform's answers, as JSON.</summary>
    public void _UserCallback(string text)
    {
        var answer = JObject.OptParse(text);
        var (code, message) = (answer["code"].OptEnum(UserResultCode.None), answer["msg"].OptString());
        Note($"SDKLogin UserCallback code={code}");
        switch (code)
        {
            case UserResultCode.LoginSuccess:
                LoginCallback(true, message);
                break;
            case UserResultCode.LoginFailed:
                LoginCallback(false);
                break;
            case UserResultCode.LogoutSuccess:
                Client.Login.DoLogout();
                break;
            case UserResultCode.EnterUserCenter when Client.Config.IsQeldPassEnable:
                Client.Login.QeldPass.OpenUserCenter();
                break;
            case UserResultCode.EnterUserCenter:
                ModLogin.OpenPage(Client.Login.Info.LoginURL_UserCenter);
                break;
            case UserResultCode.BindAccount:
                Client.Login.ThirdBind(message);
                break;
        }
    }

    public void LoginCallback(bool isSuccess, string message = "")
    {
        if (!isSuccess)
        {
            OnLoginFail(new(3016, ErrorCodeType.Retry, Failed));
            return;
        }
        Client.Network.CloseWaiting();
        Client.Login.ThirdLogin(message);
    }

    /// <summary>A line for those who have switched logging on.</summary>
    static void Note(string text)
    {
        if (Client.Config.IsLogEnable)
            Log.Info("[Client] " + text);
    }
}
