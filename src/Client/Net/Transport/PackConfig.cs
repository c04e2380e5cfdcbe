using ZorvPlugin.Security;

namespace ZorvPlugin.Pack;

/// <summary>The settings of a transport: the server's address, the account and the encryption.</summary>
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

    /// <summary>Reads what the server has sent. Pictures may come from any host that it names.</summary>
    internal string Decode(string text)
    {
        var plain = IsEncrypt ? AESUtil.Decrypt(text, EncryptKey, EncryptIV) : text;
        Hosts.LearnSources(plain);
        return plain;
    }

    /// <summary>Leaves out the token, because the text goes to the log.</summary>
    public override string ToString() => $"[PackConfig: PackURL={PackURL}, UserID={UserID}, IsEncrypt={IsEncrypt}, IsLogEnable={IsLogEnable}]";
}
