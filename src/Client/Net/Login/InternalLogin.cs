using GameUI;

namespace GameClient;

/// <summary>Signs in with the game's own accounts.</summary>
public class InternalLogin : Component, ILoginListener
{
    public void OnLoginInit(bool isSuccess)
    {
        var login = Client.Login.Info;
        if (!Client.Config.IsInReview)
            LoginUI.Show(login.Account, login.Password);
    }

    public void OnLoginSuccess(LoginInfo loginInfo)
    {
        Note($"Login Success! UserID: {loginInfo.UserID}");
        Client.Login.DoLoginSuccess(loginInfo);
    }

    public void OnLoginFail(ErrorCode code)
    {
        Client.Network.CloseWaiting();
        Note("Login Fail: " + code.Desc);
        TextTip.Show(code.Info);
    }

    public void OnLogout() => Client.Login.DoLogout();
    public void OnChangeUser() => OnLogout();

    public void OpenUserCenter()
    {
        Note("Open UserCenter!");
        ModLogin.OpenPage(Client.Login.Info.LoginURL_UserCenter);
    }

    public void OnBind(bool isSuccess, bool isNew) { }
    public void OnShowFloatView(bool isShow) { }
    public void OnLoginServer(int type) => RoleReport.Send(type);

    public void OnQuit(Action<bool>? next)
    {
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

    /// <summary>A line for those who have switched logging on.</summary>
    static void Note(string text)
    {
        if (Client.Config.IsLogEnable)
            Log.Info("[Client] " + text);
    }
}
