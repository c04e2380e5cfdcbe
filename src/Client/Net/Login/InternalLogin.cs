using GameUI;

namespace GameClient;

/// <summary>Signs in with the game's own accounts.</summary>
public class InternalLogin : LoginListener, ILoginListener
{
    public void OnLoginInit(bool isSuccess)
    {
        var login = Client.Login.Info;
        if (!Client.Config.IsInReview)
            LoginUI.Show(login.Account, login.Password);
    }

    public void OnLoginSuccess(LoginInfo loginInfo)
    {
        Client.Note($"Login Success! UserID: {loginInfo.UserID}");
        Client.Login.DoLoginSuccess(loginInfo);
    }

    public void OnLoginFail(ErrorCode code)
    {
        Client.Network.CloseWaiting();
        Client.Note("Login Fail: " + code.Desc);
        TextTip.Show(code.Info);
    }

    public void OnLogout() => Client.Login.DoLogout();
    public void OnChangeUser() => OnLogout();

    public void OpenUserCenter()
    {
        Client.Note("Open UserCenter!");
        ModLogin.OpenPage(Client.Login.Info.LoginURL_UserCenter);
    }

    public void OnBind(bool isSuccess, bool isNew) { }
    public void OnShowFloatView(bool isShow) { }
}
