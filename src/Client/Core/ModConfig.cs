using System.Globalization;
using System.Text;
using ZorvPlugin.Security;

namespace GameClient;

/// <summary>The settings that the game was built with, and the addresses of its services.</summary>
public class ModConfig : ClientModule
{
    JObject urls;

    /// <summary>Lets the program that starts the game change the settings of this run before they are read.</summary>
    public static Action<JObject>? Adjust { get; set; }

    public bool IsLogEnable { get; set; }
    public bool IsPackEncrypt { get; private set; }
    public bool IgnoreUpdate { get; private set; }
    public string Version { get; private set; } = "";
    public int VersionCode { get; private set; }
    public int Platform { get; private set; }
    public string Channel { get; private set; } = "";
    public string DeviceID { get; private set; } = "";
    public int PType { get; private set; }

    /// <summary>The platform signs the player in, not the game's own accounts.</summary>
    public bool IsThirdLogin { get; set; }
    public bool IsQeldPassEnable { get; private set; }

    /// <summary>The platform takes payments.</summary>
    public bool IsOrderEnable { get; private set; }
    public string PackMD5 { get; private set; } = "";
    public int EffectLevel { get; private set; }
    public int SubPackID { get; private set; }
    public string Environment { get; private set; } = "";
    public bool IsTVMode { get; private set; }

    /// <summary>The game's id at the publisher when the platform names none. This and the publisher's hosts are optional settings.</summary>
    public string PublisherAppID { get; private set; } = "";

    /// <summary>Whether this version is under review by the store. The update service sets it.</summary>
    public bool IsInReview { get; set; }

    public string LoginURL => urls["Login"].AsString();
    public string ConfigURL => urls["Config"].AsString();
    public string DeviceURL => urls["Device"].AsString();

    /// <summary>The hosts of the publisher's accounts and of its pages.</summary>
    public string PublisherURL => urls["Publisher"].OptString();
    public string PublisherPagesURL => urls["PublisherPages"].OptString();
    public string UpdateURL { get => Known(ref field, "Update"); set; } = "";
    public string GateURL => Known(ref field, "Gate");
    public string MarkURL => Known(ref field, "Mark");
    public string NoticeURL { get => Known(ref field, "Notice"); set; } = "";
    public string OrderURL => Known(ref field, "Order");
    public string HotfixURL { get => Known(ref field, "Hotfix"); set; } = "";

    string Known(ref string? address, string service) => string.IsNullOrEmpty(address) ? address = urls[service].AsString() : address;

    /// <exception cref="JsonException">A setting is missing or of another type.</exception>
    public void InitConfig(string fileName)
    {
        var file = UResources.LoadStreamingAsset(fileName);
        if (file.Error != null)
            throw new FileNotFoundException($"The settings {fileName} can't be read: {file.Error}");
        var settings = JObject.Parse(Encoding.UTF8.GetString(DESUtil.DefaultDecrypt(file.Bytes)));
        Adjust?.Invoke(settings);

        IsLogEnable = settings["LogEnable"].AsBool();
        IsPackEncrypt = settings["PackEncrypt"].AsBool();
        IgnoreUpdate = settings["IgnoreUpdate"].AsBool();
        Version = settings["Version"].AsString();
        VersionCode = settings["VersionCode"].AsInt();
        Platform = settings["Platform"].AsInt();
        PType = 1;
        EffectLevel = settings["EffectLevel"].AsInt();
        SubPackID = settings["SubPackID"].OptInt(0);
        Environment = settings["Environment"].AsString();
        PublisherAppID = settings["PublisherAppID"].OptString();
        urls = settings[Environment].AsObject()["URL"].AsObject();
        Hosts.Learn(urls.ToString());

        Channel = SDKManager.GetChannelID();
        DeviceID = SDKManager.GetDeviceID();
        IsThirdLogin = SDKManager.IsSupport("Login");
        IsOrderEnable = SDKManager.IsSupport("Order");
        PackMD5 = SDKManager.GetPackMD5();
        IsQeldPassEnable = SDKManager.IsSupport("QeldPass");
        IsTVMode = settings["TVMode"].AsBool();
        IsInReview = true;
    }

    /// <summary>A setting of the platform, or <paramref name="def"/>.</summary>
    public string GetValue(string key, string def) => SDKManager.GetValue(key, def);

    /// <summary>The recharge screen lists the dearest gem order first.</summary>
    public bool IsOrderDesc => GetValue("OrderDesc", "false") == "true";
    public bool IsOrderConfirmDisabled => GetValue("DisableOrderConfirm", "true") == "true";
    public bool IsDefaultFocusCancel => GetValue("DefaultFocusCancel", "false") == "true";
    public bool IsOrderRemoved(int price) => GetValue($"RemoveOrder_{price}", "false") != "false";

    /// <summary>Returns a price in real money as the platform wants it shown: "6元".</summary>
    public string GetPriceText(int price, string unit = "元") =>
        ConvertPrice(price).ToString("0.######") + GetValue("PriceUnit", unit);

    /// <summary>Returns a price in the channel's unit of money.</summary>
    public decimal ConvertPrice(int price) =>
        price * (decimal.TryParse(GetValue("PriceConvert", "1"), NumberStyles.Float, CultureInfo.InvariantCulture, out var factor) ? factor : 1);

    public override void InitEnd()
    {
        if (Client.FuncMgr.FuncConfig["IgnoreScript"].OptBool(false))
            Client.Ins.IgnoreScript = true;
    }
}
