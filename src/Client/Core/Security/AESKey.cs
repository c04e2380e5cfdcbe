using System.Collections.Concurrent;

namespace ZorvPlugin.Security;

/// <summary>The named keys for <see cref="AESUtil"/>: 16, 24 or 32 characters, the IV 16.</summary>
public static class AESKey
{
    public const string DEFAULT_NAME = "AESKey";

    /// <summary>Each is read once: a newer build may take the place of the folder during play, but the server keeps its key.</summary>
    static readonly ConcurrentDictionary<(string Folder, string Name), (string Key, string IV)> read = [];

    public static string DefaultKey => Key(DEFAULT_NAME);
    public static string DefaultIV => IV(DEFAULT_NAME);
    public static string Key(string keyName) => Cipher(keyName).Key;
    public static string IV(string keyName) => Cipher(keyName).IV;

    static (string Key, string IV) Cipher(string name) => read.GetOrAdd((BuiltContent.Folder, name), static key => BuiltContent.Cipher(key.Name)!.Value);
}
