using System.Security.Cryptography;
using System.Text;
using ZorvPlugin.Security;

namespace GameUI;

/// <summary>The cipher of the stored settings. On a failure the input is returned unchanged.</summary>
public static class StringEncryption
{
    /// <summary>The initialisation vector, which is no secret. It must never change, because stored settings are read with it.</summary>
    static readonly byte[] Keys = [0x1F, 0x94, 0x3A, 0xC7, 0x52, 0xE8, 0x0D, 0xB6];

    /// <summary>Returns Base64. Only the first 8 characters of the key are used.</summary>
    public static string EncryptDES(string encryptString, string encryptKey)
    {
        try
        {
            return Convert.ToBase64String(Cipher(encryptKey).Encrypt(Encoding.UTF8.GetBytes(encryptString), Keys));
        }
        catch (Exception)
        {
            return encryptString;
        }
    }

    public static string DecryptDES(string decryptString, string decryptKey)
    {
        try
        {
            return Encoding.UTF8.GetString(Cipher(decryptKey).Decrypt(Convert.FromBase64String(decryptString), Keys));
        }
        catch (Exception)
        {
            Log.Info("catch");
            return decryptString;
        }
    }

    static DESCipher Cipher(string key) => new(Encoding.UTF8.GetBytes(key[..8]));

    /// <summary>The middle half of the MD5 sum, in upper case.</summary>
    public static string GetMd5_16(string ConvertString) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(ConvertString)), 4, 8);

    /// <summary>The MD5 sum of a text in the character set of this name, in lower case.</summary>
    public static string GetMD5_32(string s, string _input_charset)
    {
        var charset = CodePagesEncodingProvider.Instance.GetEncoding(_input_charset) ?? Encoding.GetEncoding(_input_charset);
        return Convert.ToHexStringLower(MD5.HashData(charset.GetBytes(s)));
    }
}
