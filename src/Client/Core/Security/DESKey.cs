/*
 * Looks up the key and IV in BuiltContent at each call and keeps no copy; a name without an entry
 * there throws.
 */
namespace ZorvPlugin.Security;

/// <summary>The named keys for <see cref="DESUtil"/>, 8 characters each.</summary>
public static class DESKey
{
    public const string DEFAULT_NAME = "DESKey";

    public static string DefaultKey => Key(DEFAULT_NAME);
    public static string DefaultIV => IV(DEFAULT_NAME);
    public static string Key(string keyName) => BuiltContent.Cipher(keyName)!.Value.Key;
    public static string IV(string keyName) => BuiltContent.Cipher(keyName)!.Value.IV;
}
