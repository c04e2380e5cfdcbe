using ZorvPlugin.Http;

namespace GameClient;

/// <summary>The client of the account service. It stores replies in the login record and reports outcomes to the listener.</summary>
public class LoginManager
{
    const int LongestAccount = 200;

    static LoginManager? ins;

    ILoginListener loginListener;
    bool isLogEnable;
    LoginInfo loginInfo;

    public static LoginManager Ins => ins ??= new();

    /// <summary>Must be called before any other method, and again for each new login record.</summary>
    public void InitLogin(LoginInfo info, ILoginListener listener, bool log)
    {
        (loginInfo, loginListener, isLogEnable) = (info, listener, log);
        Note("InitLogin!");
        loginListener.OnLoginInit(true);
    }

    public void Register(string account, string password) =>
        Post("Register", loginInfo.LoginURL_Register, FormOf(account, password), RequestCallback);

    /// <summary>The remembered account stays until the service has agreed: nobody else knows the password of a guest.</summary>
    public void Login(string account, string password) =>
        Post("Login", loginInfo.LoginURL_Login, FormOf(account, password), RequestCallback);

    /// <summary>Signs in with the remembered account.</summary>
    /// <param name="onRefused">Called when the service no longer accepts it.</param>
    public void LoginAgain(Action onRefused) =>
        Post("Login", loginInfo.LoginURL_Login, FormOf(loginInfo.Account, loginInfo.Password), (error, response) =>
        {
            if (error == null && JObject.OptParse(response.Text)["code"].OptInt(-1) > 0)
                onRefused();
            else
                RequestCallback(error, response);
        });

    /// <summary>Signs in as a guest. The service knows the machine's guest or creates an account, which is remembered.</summary>
    public void QuickLogin() => Post("QuickLogin", loginInfo.LoginURL_QuickLogin, [.. Device, Access, .. Version], RequestCallback);

    /// <param name="args">What the platform has told about its user.</param>
    public void ThirdLogin(string args) => Post("ThirdLogin", loginInfo.LoginURL_ThirdLogin, ThirdForm(args), RequestCallback);

    /// <summary>Binds the account to a user of the platform.</summary>
    public void ThirdBind(string args) => Post("ThirdBind", loginInfo.LoginURL_ThirdLogin, ThirdForm(args), (error, www) =>
    {
        var before = loginInfo.UserID;
        var bound = error == null && Read(www.Text, "OnBind", SetLoginInfo);
        loginListener.OnBind(bound, bound && loginInfo.UserID != before);
    });

    /// <summary>Sends the player's real name and identity card number.</summary>
    public void BindCard(string cardName, string cardID, Action<ErrorCode> onDone) =>
        Post("BindCard", loginInfo.LoginURL_BindCard, [.. FormOf(loginInfo.Account, loginInfo.Password), new("cardID", cardID), new("cardName", cardName)], (error, www) =>
            onDone(error == null ? Read(www.Text, "OnBindCard", _ => loginInfo.IsBindCard = true) : ErrorCode.NET_CONNECT_ERROR));

    public void ForgetPassword()
    {
        Note("ForgetPassword!");
        App.OpenAddress(loginInfo.LoginURL_ForgetPassword);
    }

    public void ChangeUser()
    {
        Note("ChangeUser!");
        loginListener.OnChangeUser();
    }

    public void Logout()
    {
        Note("Logout!");
        loginListener.OnLogout();
    }

    public void Quit(Action<bool>? onDone)
    {
        Note("Quit!");
        loginListener.OnQuit(onDone);
    }

    public void Home()
    {
        Note("Home!");
        loginListener.OnHome();
    }

    public void OpenUserCenter()
    {
        Note("OpenUserCenter!");
        loginListener.OpenUserCenter();
    }

    public void ShowFloatView(bool isShow)
    {
        Note("ShowFloatView!");
        loginListener.OnShowFloatView(isShow);
    }

    /// <inheritdoc cref="ILoginListener.OnLoginServer"/>
    public void LoginServer(int type)
    {
        Note("LoginServer!");
        loginListener.OnLoginServer(type);
    }

    public void RequestCallback(string? error, WebRequest response)
    {
        if (error == null)
            OnLogin(response.Text);
        else
            loginListener.OnLoginFail(ErrorCode.NET_CONNECT_ERROR);
    }

    public void OnLogin(string reply)
    {
        var result = Read(reply, "OnLogin", SetLoginInfo);
        if (result)
            loginListener.OnLoginSuccess(loginInfo);
        else
            loginListener.OnLoginFail(result);
    }

    /// <exception cref="JsonException">Something is missing or far too long to be kept; the record stays as it was.</exception>
    public void SetLoginInfo(JObject result)
    {
        var (userID, token, userType) = (result["userID"].AsInt(), result["token"].AsString(), result["userType"].AsInt());
        var (account, password) = (result["account"].AsString(), result["password"].AsString());
        if (Math.Max(account.Length, password.Length) > LongestAccount)
            throw new JsonException("The account is too long");

        (loginInfo.UserID, loginInfo.Token, loginInfo.UserType) = (userID, token, userType);
        loginInfo.OpenUID = result["openUID"].OptString();
        loginInfo.Account = account;
        loginInfo.SetPassword(password);
        if (userType == LoginInfo.GUEST_TYPE)
            loginInfo.Guest = account;
        loginInfo.IsGM = result["is_gm"].OptBool(false);
        loginInfo.IsTest = result["is_test"].OptBool(false);
        loginInfo.QuiteReason = result["speak"].OptString();
        loginInfo.IsBindCard = result["is_bindcard"].OptBool(false);
        loginInfo.PaysWithoutCard = result["pays_without_card"].OptBool(false);
        loginInfo.CanSpeak = loginInfo.QuiteReason == "";
    }

    /// <summary>Returns success only when <paramref name="take"/> could read the reply.</summary>
    ErrorCode Read(string reply, string label, Action<JObject> take)
    {
        var json = JObject.OptParse(reply);
        var code = json["code"].OptInt(-1);
        Note($"{label}: {code}");
        if (code == 0)
        {
            try
            {
                take(json["result"].OptObject());
                return ErrorCode.SUCCESS;
            }
            catch (JsonException e)
            {
                Log.Warning($"[Login] The reply can't be used: {e.Message}");
                code = -1;
            }
        }
        return new(code, json["error"].OptObject());
    }

    KeyValuePair<string, string>[] Device =>
        [new("dvID", loginInfo.DeviceID), new("spID", $"{loginInfo.SubPackID}"), new("osID", $"{loginInfo.Platform}")];

    KeyValuePair<string, string> Access => new("access", loginInfo.Channel);
    KeyValuePair<string, string>[] Version => [new("ptype", $"{loginInfo.PType}"), new("vID", $"{loginInfo.VersionCode}")];

    KeyValuePair<string, string>[] FormOf(string account, string password) =>
        [.. Device, new("account", account), new("password", loginInfo.DigestOf(password)), Access, .. Version];

    KeyValuePair<string, string>[] ThirdForm(string args) => [Access, .. Device, .. Version, new("args", args)];

    void Post(string action, string url, KeyValuePair<string, string>[] form, OnHttpResponse onDone)
    {
        Note($"{action} URL={url}");
        HttpManager.SimplePost(url, form, onDone);
    }

    /// <summary>Writes a line to the log when logging is on.</summary>
    void Note(string text)
    {
        if (isLogEnable)
            Log.Info("[Login] " + text);
    }
}
