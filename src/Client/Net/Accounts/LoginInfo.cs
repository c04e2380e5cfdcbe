using ZorvPlugin.Security;

namespace GameClient;

/// <summary>The player's account and the data that the login service returned for it.</summary>
public class LoginInfo
{
    public const string ACCOUNT = "Account", PASSWORD = "Password", GUEST = "Guest";

    /// <summary>The <see cref="UserType"/> of accounts whose names and passwords the service has made up.</summary>
    public const int GUEST_TYPE = 1;

    string account = "", password = "", guest = "";

    /// <summary>Remembered on this machine.</summary>
    public string Account
    {
        get => Known(ref account, ACCOUNT);
        set
        {
            if (value != account)
                Keep(ref account, ACCOUNT, value);
        }
    }

    /// <summary>
    /// Only the password's digest is stored and sent. Assigning the stored digest changes nothing.
    /// </summary>
    public string Password
    {
        get => Known(ref password, PASSWORD);
        set
        {
            if (DigestOf(value) is var digest && digest != password)
                SetPassword(digest);
        }
    }

    /// <summary>The pages hand back the stored digest where the player has typed nothing else.</summary>
    internal string DigestOf(string typed) => typed == Password ? typed : MD5Util.GetMD5(typed);

    public void SetPassword(string digest) => Keep(ref password, PASSWORD, digest);

    /// <summary>The last guest on this machine. The name is remembered beside that of another account, so that the guest can return.</summary>
    public string Guest
    {
        get => Known(ref guest, GUEST);
        set => Keep(ref guest, GUEST, value);
    }

    static string Known(ref string value, string key) => value == "" ? value = PlayerPrefsAES.GetString(key, "") : value;

    static void Keep(ref string known, string key, string value)
    {
        known = value;
        PlayerPrefsAES.SetString(key, value);
        Preferences.Save();
    }

    /// <summary>The address of the account service; each action appends its query.</summary>
    public string LoginURL { get; set; } = "";
    public string LoginURL_Login => LoginURL + "c=Player&a=login";
    public string LoginURL_Register => LoginURL + "c=Player&a=register";
    public string LoginURL_QuickLogin => LoginURL + "c=Player&a=quick_login";
    public string LoginURL_ThirdLogin => LoginURL + "c=Player&a=third_login";
    public string LoginURL_ForgetPassword => LoginURL + "c=Player&a=forget_pwd";
    public string LoginURL_BindCard => LoginURL + "c=Player&a=bind_card";
    public string LoginURL_UserCenter => LoginURL + "c=Index&a=index&token=" + Token;

    public string DeviceID { get; set; } = "";
    public int SubPackID { get; set; }
    public string Channel { get; set; } = "";
    public int Platform { get; set; }
    public int PType { get; set; }
    public int VersionCode { get; set; }

    public int UserID { get; set; }
    public int UserType { get; set; }
    public string OpenUID { get; set; } = "";
    public string Token { get; set; } = "";

    /// <summary>Why the player may not chat.</summary>
    public string QuiteReason { get; set; } = "";
    public bool CanSpeak { get; set; }
    public bool IsGM { get; set; }
    public bool IsTest { get; set; }

    /// <summary>Whether an identity card is bound to the account.</summary>
    public bool IsBindCard { get; set; }

    /// <summary>Whether the service lets the player pay without a card.</summary>
    public bool PaysWithoutCard { get; set; }
}
