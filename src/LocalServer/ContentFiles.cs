using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>The content files that the server reads: the tables, the keys shared with the client, and its own key.</summary>
sealed class ContentFiles(string folder)
{
    readonly ECDsa? signing = ReadSigning(folder);
    readonly string[]? pack = File.Exists(Path.Combine(folder, "PackKey.txt")) ? File.ReadAllLines(Path.Combine(folder, "PackKey.txt")) : null;

    public string Tables => Path.Combine(folder, "Tables.db");
    public string? TablesPassword => Read("SQLitePassword.txt") is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Returns null if the file does not exist.</summary>
    public byte[]? Read(string path) => File.Exists(Path.Combine(folder, path)) ? File.ReadAllBytes(Path.Combine(folder, path)) : null;

    /// <summary>The paths of the matching files in a folder of the content, sorted.</summary>
    public IEnumerable<string> List(string path, string pattern) => Directory.Exists(Path.Combine(folder, path))
        ? Directory.GetFiles(Path.Combine(folder, path), pattern).Select(file => $"{path}/{Path.GetFileName(file)}").Order()
        : [];

    /// <summary>Encrypts a message with AES in CBC mode and zero padding, and returns Base64.</summary>
    public string Encrypt(string text)
    {
        using var aes = PackCipher();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetBytes(pack![1]), PaddingMode.Zeros));
    }

    /// <exception cref="CryptographicException">The length is wrong.</exception>
    /// <exception cref="FormatException">The text is not Base64.</exception>
    public string Decrypt(string text)
    {
        using var aes = PackCipher();
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text), Encoding.UTF8.GetBytes(pack![1]), PaddingMode.None)).TrimEnd('\0');
    }

    /// <summary>Returns a Base64 ECDSA (SHA-256) signature that the client can verify, or null without the private key.</summary>
    public string? Sign(byte[] bytes) => signing is null ? null : Convert.ToBase64String(signing.SignData(bytes, HashAlgorithmName.SHA256));

    Aes PackCipher()
    {
        if (pack is null)
            throw new CryptographicException("The content has no PackKey");
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(pack[0]);
        return aes;
    }

    /// <summary>The private key stays with the checkout, beside the folder that the content is built into.</summary>
    static ECDsa? ReadSigning(string folder)
    {
        for (var place = new DirectoryInfo(folder); place != null; place = place.Parent)
        {
            var file = Path.Combine(place.FullName, ".keys", "Signing.pem");
            if (!File.Exists(file))
                continue;
            var key = ECDsa.Create();
            key.ImportFromPem(File.ReadAllText(file));
            return key;
        }
        return null;
    }
}
