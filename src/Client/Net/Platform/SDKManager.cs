namespace GameClient;

/// <summary>
/// The distribution platform's accounts, payment, settings and device data. Features that a platform lacks fall back to the device.
/// </summary>
public static class SDKManager
{
    internal const string Service = "com.vostrel.SDKManager";
    const string NoDevice = "00000000-0000-0000-0000-000000000000";

    static string? _deviceID;

    public static string GetDeviceID()
    {
        if (_deviceID == null)
        {
            var id = Ask("getDeviceID", "").Replace(" ", "");
            _deviceID = id is "" or NoDevice ? Device.Id : id;
        }
        return _deviceID;
    }

    /// <summary>Returns the game's id at the analytics service.</summary>
    public static string GetTDAppID() => Ask("getTDAppID", App.Platform);
    public static string GetChannelID() => Ask("getChannelID", App.Platform);

    public static string GetChannelName()
    {
        var name = Ask("getChannelName", App.Platform);
        return Client.Config.PType == 1 ? name : $"{name}_{Client.Config.PType}";
    }

    /// <summary>Names the object and the method that receive the results of signing in and out.</summary>
    public static void SetUserCallback(string receiver, string method) => Tell("setUserCallback", receiver, method);
    public static void SetOrderCallback(string receiver, string method) => Tell("setOrderCallback", receiver, method);

    public static bool IsSupport(string feature) => Ask("isSupport", false, feature);
    public static bool IsLogined() => Ask("isLogined", false);
    public static string GetValue(string key, string def) => Ask("getValue", def, key, def);

    public static void Login() => Tell("login");
    public static void Logout() => Tell("logout");

    /// <param name="info">The role report, as JSON.</param>
    public static void OnLoginServer(string info) => Tell("onLoginServer", info);
    public static void OnBind(bool isSuccess, bool isNew) => Tell("onBind", isSuccess, isNew);
    public static void ChangeUser() => Tell("changeUser");
    public static void OpenUserCenter() => Tell("openUserCenter");
    public static void ShowFloatView(bool isShow) => Tell("showFloatView", isShow);
    public static void Quit() => Tell("quit");
    public static void Home() => Tell("home");

    /// <param name="payInfo">What is paid for, as JSON.</param>
    public static void Order(string payInfo) => Tell("order", payInfo);

    /// <summary>What was paid and not delivered yet, as JSON.</summary>
    public static string GetPaidOrder() => Ask("getPaidOrder", "");
    public static void ConsumeOrder(string result) => Tell("consumeOrder", result);

    public static float GetBatteryPower() => Ask("getBatteryPower", Device.Battery);
    public static string GetNetworkName() => Ask("getNetworkName", Device.Network);
    public static bool IsWifi() => GetNetworkName() == "Wifi";
    public static int GetWifiLevel() => Ask("getWifiLevel", Device.Signal);

    public static void CopeToClipboard(string text)
    {
        if (!Ask("copeToClipboard", false, text))
            Device.Clipboard = text;
    }

    public static string GetPackMD5() => Ask("getPackMD5", Device.ProgramDigest);

    public static void InitAdAndShow() { }

    /// <summary>How many pieces one purchase may have; -1 for any number.</summary>
    public static int OneMaxCount() => -1;

    internal static void ForgetDevice() => _deviceID = null;

    static T Ask<T>(string method, T otherwise, params object[] arguments) => PhoneServices.Ask(Service, method, otherwise, arguments);
    static void Tell(string method, params object[] arguments) => PhoneServices.Tell(Service, method, arguments);
}
