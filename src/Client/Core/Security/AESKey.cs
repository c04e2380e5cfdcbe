namespace ZorvPlugin.Security;

/// <summary>The named keys for <see cref="AESUtil"/>: 16, 24 or 32 characters, the IV 16.</summary>
public static class AESKey
{
    public const string DEFAULT_NAME = "AESKey";

    public static string DefaultKey => Key(DEFAULT_NAME);
    public static string DefaultIV => IV(DEFAULT_NAME);
    public static string Key(string keyName) => BuiltContent.Cipher(keyName)!.Value.Key;
    public static string IV(string keyName) => BuiltContent.Cipher(keyName)!.Value.IV;
}
