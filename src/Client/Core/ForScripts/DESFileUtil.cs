namespace ZorvPlugin.Security;

/// <summary>Whole files through <see cref="DESUtil"/>. Text files hold Base64.</summary>
public static class DESFileUtil
{
    public static string ReadAllText(string path, string key, string iv) => DESUtil.Decrypt(File.ReadAllText(path), key, iv);
    public static void WriteAllText(string path, string text, string key, string iv) => File.WriteAllText(path, DESUtil.Encrypt(text, key, iv));
    public static byte[] ReadAllBytes(string path, string key, string iv) => DESUtil.Decrypt(File.ReadAllBytes(path), key, iv);
    public static void WriteAllBytes(string path, byte[] bytes, string key, string iv) => File.WriteAllBytes(path, DESUtil.Encrypt(bytes, key, iv));

    public static string DefaultRead(string path) => DESUtil.DefaultDecrypt(File.ReadAllText(path));
    public static void DefaultWrite(string path, string text) => File.WriteAllText(path, DESUtil.DefaultEncrypt(text));

    /// <summary>Makes an enciphered copy of a plain text file.</summary>
    public static void DefaultEncrypt(string path, string target) => DefaultWrite(target, File.ReadAllText(path));

    /// <summary>Makes a plain copy of an enciphered text file.</summary>
    public static void DefaultDecrypt(string path, string target) => File.WriteAllText(target, DefaultRead(path));
}
