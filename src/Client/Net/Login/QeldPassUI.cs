using System.Text.RegularExpressions;
using ZorvPlugin.QR;

namespace GameUI;

/// <summary>Signs in with an account of the publisher, makes one, or leads to a new password.</summary>
public partial class QeldPassUI : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_QeldPass, [UIItemName.LOAD_HOMEPAGE, "UI/Load/QeldPass"]);

    public SceneObject goLogin;
    public SceneObject goRegister;
    public SceneObject goFindPassword;
    public SceneObject btnFindPassword;
    public TextInput inputUsername;
    public TextInput inputPassword;
    public TextInput inputNewUsername;
    public TextInput inputNewPassword;
    public TextInput inputRepeat;
    public RawImage imgQRCode;

    [GeneratedRegex("^[a-zA-Z0-9_]{6,16}$")]
    private static partial Regex Name { get; }

    [GeneratedRegex("^[A-Za-z0-9+=-_.,<>?]{6,16}$")]
    private static partial Regex Secret { get; }

    static QeldPassLogin Accounts => Client.Login.QeldPass;

    public static void Show() => UI.Load.ShowUI<QeldPassUI>(ThisInfo);

    public override void SetData()
    {
        btnFindPassword.Active = !Client.Config.IsInReview;
        inputUsername.Value = Accounts.Username;
        inputPassword.Value = "";
        ShowLogin();
    }

    public void ShowLogin() => ShowOnly(goLogin);
    public void ShowRegister() => ShowOnly(goRegister);

    void ShowOnly(SceneObject panel)
    {
        goLogin.Active = panel == goLogin;
        goRegister.Active = panel == goRegister;
        goFindPassword.Active = panel == goFindPassword;
    }

    public void DoLogin()
    {
        if (inputUsername.Value == "")
            TextTip.Show("请输入用户名");
        else if (inputPassword.Value == "")
            TextTip.Show("请输入密码");
        else
            Accounts.Login(inputUsername.Value, inputPassword.Value);
    }

    public void DoQuickLogin() =>
        NoticeTip.Ask("使用游客登录在删除游戏后会造成数据丢失，是否继续？", "继续", Accounts.QuickLogin);

    /// <summary>Shows the address as a QR code for a phone to scan.</summary>
    public void ShowFindPassword()
    {
        ShowOnly(goFindPassword);
        imgQRCode.Texture = QRGenerator.EncodeString(Accounts.FindPassword(), Color.Black, Color.White);
    }

    public void DoFindPassword()
    {
        if (Client.Config.IsTVMode)
            ShowFindPassword();
        else
            App.OpenAddress(Accounts.FindPassword());
    }

    public void DoRegister()
    {
        var (name, password) = (inputNewUsername.Value, inputNewPassword.Value);
        if (WhyNot(name, password, inputRepeat.Value) is { } reason)
            TextTip.Show(reason);
        else
            Accounts.Register(name, password);
    }

    static string? WhyNot(string name, string password, string repeat) =>
        name == "" ? "请输入用户名"
        : password == "" ? "请输入密码"
        : repeat == "" ? "请再次输入密码"
        : !Name.IsMatch(name) ? "用户名错误，请输入6-16个字母或数字且不含特殊字符"
        : !Secret.IsMatch(password) ? "密码错误，请输入6-16个字母或数字且不含特殊字符"
        : repeat != password ? "两次输入的密码不一致"
        : null;
}
