using GameUI;
using ZorvPlugin.Http;
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>
/// Signs in with a publisher account: as a guest, by name and password, or by registering. The publisher returns a token, which the
/// game's account service accepts.
/// </summary>
public class QeldPassLogin : Component
{
    public const string QELDPASS_NAME = "drelmo";
    public const string QELDPASS_APPID = "QeldPass_AppID";
    public const string QELDPASS_VERSION = "1000000";
    public const string QELDPASS_USERNAME = "QeldPass_Username";
    public const string QELDPASS_PASSWORD = "QeldPass_Password";

    const string Failed = "登录失败";

    public string OpenID { get; private set; } = "";

    /// <summary>The token is held in memory only; it is never stored or logged.</summary>
    public string Token { get; private set; } = "";

    /// <summary>Remembered on this machine.</summary>
    public string Username
    {
        get => PlayerPrefsAES.GetString(QELDPASS_USERNAME, "");
        set
        {
            PlayerPrefsAES.SetString(QELDPASS_USERNAME, value);
            Preferences.Save();
        }
    }

    /// <summary>The password is never stored.</summary>
    public string Password => "";
    public string AppID => SDKManager.GetValue(QELDPASS_APPID, Config.PublisherAppID);

    static ModConfig Config => Client.Config;

    KeyValuePair<string, string>[] Device => [new("appid", AppID), new("device", Config.DeviceID), new("version", QELDPASS_VERSION)];

    public void QuickLogin()
    {
        Note($"QuickLogin: AppID={AppID} Device={Config.DeviceID} Version={QELDPASS_VERSION}");
        Post("login_with_visitor", Device);
    }

    public void Login(string username, string password) => Post("Login", "login_with_username", username, password);

    /// <summary>Makes an account and signs in with it.</summary>
    public void Register(string username, string password) => Post("Register", "register_with_username", username, password);

    void Post(string action, string page, string username, string password)
    {
        Note($"{action}: AppID={AppID} Device={Config.DeviceID} Version={QELDPASS_VERSION} Username={username}");
        Post(page, [new("username", username), new("pwd", password), .. Device]);
    }

    void Post(string page, KeyValuePair<string, string>[] form)
    {
        Client.Network.ShowWaiting();
        HttpManager.SimplePost($"{Config.PublisherURL}/ucenter/user/{page}", form, RequestCallback);
    }

    public void RequestCallback(string? error, WebRequest response)
    {
        Client.Network.CloseWaiting();
        if (error == null)
        {
            OnLogin(response.Text);
            return;
        }
        Note("RequestCallback: " + error);
        TextTip.Show("登录失败，请检查网络");
    }

    public void OnLogin(string content)
    {
        var answer = JObject.OptParse(content);
        var (code, message) = (answer["code"].OptInt(-1), answer["msg"].OptString());
        Note($"OnLogin: {code} {message}");
        if (code != 0 || answer["data"] is not JObject data)
        {
            TextTip.Show(code == 0 || message == "" ? Failed : message);
            return;
        }
        if (data["username"].GetString() is { } name)
            Username = name;
        OpenID = data["open_id"].OptString();
        Token = data["token"].OptString();
        Client.Login.ThirdLogin(new JObject
        {
            ["channel"] = Config.Channel, ["user_sdk"] = QELDPASS_NAME, ["uid"] = OpenID, ["token"] = Token, ["name"] = Username,
        }.ToString());
    }

    /// <summary>The address of the page on which players choose a new password.</summary>
    public string FindPassword() => Config.PublisherURL + "/ucenter/user/reset_password.html";

    public void OpenUserCenter()
    {
        Note("OpenUserCenter");
        ModLogin.OpenPage(Config.PublisherPagesURL + "/user/my.html?data=" + new JObject
        {
            ["appid"] = AppID, ["device"] = Config.DeviceID, ["openid"] = OpenID, ["token"] = Token, ["username"] = Username, ["redirect"] = false,
        });
    }

    /// <summary>Writes a line to the log when logging is on.</summary>
    static void Note(string text)
    {
        if (Config.IsLogEnable)
            Log.Info("[QeldPass] " + text);
    }
}
