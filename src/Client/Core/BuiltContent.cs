namespace GameClient;

/// <summary>Where the built content lies, and the keys that were made for it. No key is a constant of the program.</summary>
public static class BuiltContent
{
    /// <summary>The config database, for <c>Client.DbFileName</c>.</summary>
    public const string Tables = "Tables.db";

    /// <summary>The enciphered settings, for <c>Client.ConfigFileName</c>.</summary>
    public const string Settings = "Settings.dat";

    /// <summary>Beside the program, or <c>out/content</c> of the checkout that the program was built in.</summary>
    public static string Folder { get; set; } = Find(AppContext.BaseDirectory);

    /// <summary>Reads the key "DESKey", "AESKey" or "PackKey". Returns null when its file is missing or malformed.</summary>
    public static (string Key, string IV)? Cipher(string name) =>
        Read(name + ".txt")?.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries) is [var key, var iv] ? (key, iv) : null;

    /// <summary>Null means that the database has no password.</summary>
    public static string? DatabasePassword => Read("SQLitePassword.txt");

    /// <summary>The public key (ECDSA, PEM) that verifies scripts and patches from a server.</summary>
    public static string? SigningKey => Read("SigningKey.txt");

    static string? Read(string name)
    {
        var file = Path.Combine(Folder, name);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    static string Find(string start)
    {
        for (var folder = new DirectoryInfo(start); folder != null; folder = folder.Parent)
            foreach (var place in (string[])["content", "out/content"])
                if (File.Exists(Path.Combine(folder.FullName, place, Tables)))
                    return Path.Combine(folder.FullName, place);
        return "";
    }
}
