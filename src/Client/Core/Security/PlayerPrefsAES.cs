/*
 * Stores each preference under the MD5 sum of its name, with its value enciphered by the key from
 * FolderKey. The typed setters turn their value into text and go through SetString; the typed
 * getters go through Get, which parses what GetString returns. Names can't be listed from the
 * store, so a caller must know the exact name.
 */
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace ZorvPlugin.Security;

/// <summary>Preferences whose names and values can't be read in the file. <see cref="Preferences.Save"/> writes them.</summary>
public static class PlayerPrefsAES
{
    public static void SetString(string key, string value) =>
        Preferences.Set(MD5Util.GetMD5(key), AESUtil.Encrypt(value, FolderKey.Cipher.Key, FolderKey.Cipher.IV));

    public static void SetInt(string key, int value) => SetString(key, value.ToString());
    public static void SetLong(string key, long value) => SetString(key, value.ToString());
    public static void SetFloat(string key, float value) => SetString(key, value.ToString());
    public static void SetDouble(string key, double value) => SetString(key, value.ToString());
    public static void SetBool(string key, bool value) => SetString(key, value.ToString());

    /// <summary>An empty value counts as missing, and so does one that another key has enciphered.</summary>
    [return: NotNullIfNotNull(nameof(opt))]
    public static string? GetString(string key, string? opt)
    {
        // An empty text enciphers to an empty text, so a stored empty value looks the same as none
        // and gives the default.
        var stored = Preferences.GetText(MD5Util.GetMD5(key));
        if (stored == "")
            return opt;
        try
        {
            return AESUtil.Decrypt(stored, FolderKey.Cipher.Key, FolderKey.Cipher.IV);
        }
        catch (Exception e) when (e is FormatException or CryptographicException or DecoderFallbackException)
        {
            return opt;
        }
    }

    public static int GetInt(string key, int opt) => Get(key, opt);
    public static long GetLong(string key, long opt) => Get(key, opt);
    public static float GetFloat(string key, float opt) => Get(key, opt);
    public static double GetDouble(string key, double opt) => Get(key, opt);
    public static bool GetBool(string key, bool opt) => Get(key, opt);

    /// <summary>
    /// A missing, unreadable or unparsable value ends in the default alike, since TryParse fails on
    /// null. Parsing uses the current culture, as the setters do.
    /// </summary>
    static T Get<T>(string key, T opt) where T : IParsable<T> => T.TryParse(GetString(key, null), null, out var value) ? value : opt;
}
