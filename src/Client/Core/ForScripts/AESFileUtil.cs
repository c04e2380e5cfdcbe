namespace ZorvPlugin.Security;

/// <summary>Whole files through <see cref="AESUtil"/>.</summary>
public static class AESFileUtil
{
    public static string ReadAllText(string path, string key, string iv) => AESUtil.Decrypt(File.ReadAllText(path), key, iv);
    public static void WriteAllText(string path, string text, string key, string iv) => File.WriteAllText(path, AESUtil.Encrypt(text, key, iv));

    /// <summary>Returns null when the file can't be deciphered.</summary>
    public static byte[]? ReadAllBytes(string path, string key, string iv) => AESUtil.Decrypt(File.ReadAllBytes(path), key, iv);

    /// <exception cref="ArgumentNullException">The bytes can't be enciphered; the file stays as it was.</exception>
    public static void WriteAllBytes(string path, byte[] bytes, string key, string iv) => File.WriteAllBytes(path, AESUtil.Encrypt(bytes, key, iv)!);
}
