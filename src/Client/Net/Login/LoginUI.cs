namespace GameUI;

/// <summary>Signs in with an account of the game.</summary>
public class LoginUI : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_Login, [UIItemName.LOAD_HOMEPAGE, "UI/Load/Login"]);

    public TextInput inputAccount;

    /// <summary>Holds the digest of the remembered password, until the player types another.</summary>
    public TextInput inputPassword;

    string remembered = "";

    public static void Show(string account, string password) => UI.Load.ShowUI<LoginUI>(ThisInfo, page => page.SetData(account, password));

    public void SetData(string account, string password)
    {
        inputAccount.Value = account;
        inputPassword.Value = remembered = account == "" ? "" : password;
        if (!Client.Login.IsLogout && account != "")
            Login();
    }

    /// <summary>The remembered password belongs to the remembered account only.</summary>
    public void OnAccountChanged()
    {
        if (inputPassword.Value == remembered)
            inputPassword.Value = "";
    }

    public void Login()
    {
        if (inputAccount.Value == "")
            TextTip.Show("请输入账号");
        else if (inputPassword.Value == "")
            TextTip.Show("请输入密码");
        else
            Client.Login.Login(inputAccount.Value, inputPassword.Value);
    }

    public void ShowRegister() => RegisterUI.Show();
    public void QuickLogin() => Client.Login.QuickLogin();
    public void ForgetPassword() => Client.Login.ForgetPassword();
}
