namespace ZorvPlugin.Security;

/// <summary>
/// The key of the enciphered preferences. Each build has a key of its own, so the data folder keeps that of the first build, and the
/// others can read what it wrote.
/// </summary>
static class FolderKey
{
    const string File = "preferences.key";

    static string? folder;
    static (string Key, string IV) known;

    public static (string Key, string IV) Cipher
    {
        get
        {
            if (folder != App.DataFolder)
            {
                known = Open();
                folder = App.DataFolder;
            }
            return known;
        }
    }

    static (string Key, string IV) Open()
    {
        if (App.DataFolder == "")
            return (AESKey.DefaultKey, AESKey.DefaultIV);
        if (Files.ReadText(File)?.Split('\n') is [{ Length: 16 or 24 or 32 } key, { Length: 16 } iv] && (key + iv).All(char.IsAsciiLetterOrDigit))
            return (key, iv);
        try
        {
            Files.WriteText(File, $"{AESKey.DefaultKey}\n{AESKey.DefaultIV}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The key of the preferences can't be saved now: {e.Message}");
        }
        return (AESKey.DefaultKey, AESKey.DefaultIV);
    }
}
