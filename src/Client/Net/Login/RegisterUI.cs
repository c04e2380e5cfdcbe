using System.Text.RegularExpressions;

namespace GameUI;

/// <summary>Makes an account of the game.</summary>
public partial class RegisterUI : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_Register, [UIItemName.LOAD_HOMEPAGE, "UI/Load/Register"]);

    public TextInput inputAccount;
    public TextInput inputPassword;
    public TextInput inputRepeat;

    [GeneratedRegex("[^a-zA-Z0-9]")]
    private static partial Regex Illegal { get; }

    public static void Show() => UI.Load.ShowUI<RegisterUI>(ThisInfo);

    public void Register()
    {
        var (account, password) = (inputAccount.Value, inputPassword.Value);
        if (WhyNot(account, password, inputRepeat.Value) is { } reason)
            TextTip.Show(reason);
        else
            Client.Login.Register(account, password);
    }

    static string? WhyNot(string account, string password, string repeat)
    {
        Client.Words.Filter(account, out var isLimit);
        return account switch
        {
            "" => "请输入账号",
            { Length: < 3 } => "您输入的用户名太短",
            { Length: > 15 } => "您输入的用户名太长",
            _ when Illegal.IsMatch(account) => "您输入的用户名含有非法字符",
            _ when isLimit => "您输入的文字中包含敏感字符，请检查",
            _ => password switch
            {
                "" => "请输入密码",
                { Length: < 6 } => "您输入的密码太短",
                { Length: > 20 } => "您输入的密码太长",
                _ when Illegal.IsMatch(password) => "您输入的密码含有非法字符",
                _ when repeat != password => "两次输入密码不一致",
                _ => null,
            },
        };
    }

    public void ShowLogin() => LoginUI.Show(Client.Login.Info.Account, Client.Login.Info.Password);
    public void ShowUserAgreement() => App.OpenAddress(Client.Login.UserAgreement());
}
