using ZorvPlugin.Security;

namespace ZorvPlugin.Pack;

/// <summary>Where requests go, for whom, and how they are written.</summary>
public class PackConfig
{
    public const string PACK_KEY = "PackKey";

    public string PackURL { get; set; } = "";
    public int UserID { get; set; }
    public string Token { get; set; } = "";
    public bool IsEncrypt { get; set; }
    public bool IsLogEnable { get; set; }
    public string EncryptKey => AESKey.Key(PACK_KEY);
    public string EncryptIV => AESKey.IV(PACK_KEY);

    /// <summary>Enciphered when the configuration asks for it.</summary>
    internal string Encode(string text) => IsEncrypt ? AESUtil.Encrypt(text, EncryptKey, EncryptIV) : text;
    internal string Decode(string text) => IsEncrypt ? AESUtil.Decrypt(text, EncryptKey, EncryptIV) : text;

    /// <summary>For the log, so without the token.</summary>
    public override string ToString() => $"[PackConfig: PackURL={PackURL}, UserID={UserID}, IsEncrypt={IsEncrypt}, IsLogEnable={IsLogEnable}]";
}
