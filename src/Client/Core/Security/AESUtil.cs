using System.Security.Cryptography;
using System.Text;

namespace ZorvPlugin.Security;

/// <summary>AES in CBC mode. The string and byte overloads use different formats and cannot read each other's output.</summary>
public static class AESUtil
{
    static readonly UTF8Encoding strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>Returns Base64. The last block is filled with zeros, so an empty text stays empty.</summary>
    public static string Encrypt(string text, string key, string iv)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetBytes(iv), PaddingMode.Zeros));
    }

    /// <summary>Returns the text without the zeros that filled its last block.</summary>
    /// <exception cref="DecoderFallbackException">The result is no text, because the key is wrong.</exception>
    public static string Decrypt(string text, string key, string iv)
    {
        using var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return strict.GetString(aes.DecryptCbc(Convert.FromBase64String(text), Encoding.UTF8.GetBytes(iv), PaddingMode.None)).TrimEnd('\0');
    }

    /// <summary>AES-256, PKCS#7; key and IV are cut or filled with spaces. Returns null when anything fails.</summary>
    public static byte[]? Encrypt(byte[] bytes, string key, string iv)
    {
        try
        {
            using var aes = Aes.Create();
            aes.Key = Fitted(key, 32);
            return aes.EncryptCbc(bytes, Fitted(iv, 16));
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>Returns null when anything fails.</summary>
    public static byte[]? Decrypt(byte[] bytes, string key, string iv)
    {
        try
        {
            using var aes = Aes.Create();
            aes.Key = Fitted(key, 32);
            return aes.DecryptCbc(bytes, Fitted(iv, 16));
        }
        catch (Exception)
        {
            return null;
        }
    }

    static byte[] Fitted(string text, int length) => Encoding.UTF8.GetBytes(text.PadRight(length))[..length];
}
