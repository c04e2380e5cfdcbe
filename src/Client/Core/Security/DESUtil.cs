/*
 * Wraps DESCipher for callers that hold keys and IVs as strings. The string overloads convert the
 * text and pass it to the byte overloads, which build a new cipher for each call. The Default
 * methods do the same with the pair from DESKey.
 */
using System.Text;

namespace ZorvPlugin.Security;

/// <summary>Enciphers with DES (<see cref="DESCipher"/>). Strings are encoded as UTF-8 and encrypted to Base64.</summary>
public static class DESUtil
{
    public static string Encrypt(string text, string key, string iv) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(text), key, iv));
    public static string Decrypt(string text, string key, string iv) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(text), key, iv));

    public static byte[] Encrypt(byte[] bytes, string key, string iv) => Cipher(key).Encrypt(bytes, Encoding.ASCII.GetBytes(iv));
    public static byte[] Decrypt(byte[] bytes, string key, string iv) => Cipher(key).Decrypt(bytes, Encoding.ASCII.GetBytes(iv));

    /// <summary>
    /// ASCII gives one byte for each character, so the key must have exactly 8 of them, as must the
    /// IV; otherwise DESCipher throws CryptographicException.
    /// </summary>
    static DESCipher Cipher(string key) => new(Encoding.ASCII.GetBytes(key));

    public static string DefaultEncrypt(string text) => Encrypt(text, DESKey.DefaultKey, DESKey.DefaultIV);
    public static string DefaultDecrypt(string text) => Decrypt(text, DESKey.DefaultKey, DESKey.DefaultIV);
    public static byte[] DefaultEncrypt(byte[] bytes) => Encrypt(bytes, DESKey.DefaultKey, DESKey.DefaultIV);
    public static byte[] DefaultDecrypt(byte[] bytes) => Decrypt(bytes, DESKey.DefaultKey, DESKey.DefaultIV);
}
