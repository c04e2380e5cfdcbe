using GameUI;

namespace GameClient;

/// <summary>Lets the platform sign the player in, and reports the outcome to it.</summary>
public class SDKLogin : LoginListener, ILoginListener
{
    const string Failed = "登陆失败，请重新尝试登陆！";

    protected override void OnStarted() => SDKManager.SetUserCallback(Object.Name, nameof(_UserCallback));

    public void OnLoginInit(bool isSuccess) => SDKLoginUI.Show();

    public void OnLoginSuccess(LoginInfo loginInfo)
    {
        Client.Note($"SDKLogin Success UserID: {loginInfo.UserID}");
        Client.Login.DoLoginSuccess(loginInfo);
    }

    public void OnLoginFail(ErrorCode code)
    {
        Client.Network.CloseWaiting();
        Client.Note($"SDKLogin Fail Code:{code.Code}  Desc{code.Desc}");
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

    public override void OnQuit(Action<bool>? onDone)
    {
        Client.Login.LoginServer(ServerVisit.Quits);
        base.OnQuit(onDone);
    }

    /// <summary>The platform's answers, as JSON.</summary>
    public void _UserCallback(string text)
    {
        var answer = JObject.OptParse(text);
        var (code, message) = (answer["code"].OptEnum(UserResultCode.None), answer["msg"].OptString());
        Client.Note($"SDKLogin UserCallback code={code}");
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
}
