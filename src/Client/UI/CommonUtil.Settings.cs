using ZorvPlugin.Security;

namespace GameClient;

/// <summary>Stores settings of this machine with hashed names and encrypted values.</summary>
partial class CommonUtil
{
    /// <summary>The key is made once for each installation.</summary>
    static string encryptKey => field ??= DESKey.DefaultKey;

    public static void SetDataString(string key, string value)
    {
        Preferences.Set(GameUI.StringEncryption.GetMd5_16(key), GameUI.StringEncryption.EncryptDES(value, encryptKey));
        Preferences.Save();
    }

    public static void SetDataInt(string key, int value) => SetDataString(key, value.ToString());
    public static void SetDataBool(string key, bool value) => SetDataString(key, value.ToString());
    public static void SetDataFloat(string key, float value) => SetDataString(key, value.ToString());
    public static void SetDataDouble(string key, double value) => SetDataString(key, value.ToString());

    /// <summary>A value that can't be decrypted is returned as it is stored.</summary>
    public static string GetDataString(string key, string defaultValue)
    {
        var stored = Preferences.GetText(GameUI.StringEncryption.GetMd5_16(key));
        return stored == "" ? defaultValue : GameUI.StringEncryption.DecryptDES(stored, encryptKey);
    }

    /// <exception cref="FormatException">The stored value does not parse. The other typed getters throw it too.</exception>
    public static int GetDataInt(string key, int defaultValue) => Get(key, defaultValue);
    public static bool GetDataBool(string key, bool defaultValue) => Get(key, defaultValue);
    public static float GetDataFloat(string key, float defaultValue) => Get(key, defaultValue);
    public static double GetDataDouble(string key, double defaultValue) => Get(key, defaultValue);

    static T Get<T>(string key, T defaultValue) where T : IParsable<T> =>
        GetDataString(key, "") is not "" and var text ? T.Parse(text, null) : defaultValue;
}
