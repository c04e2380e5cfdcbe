namespace Desktop;

/// <summary>Keeps a second program away from the data folder, where two would overwrite each other's saves.</summary>
static class DataFolderLock
{
    public static string InUse => $"The game is already running with the data folder {App.DataFolder}. Close it, or name another folder with --data.";

    /// <summary>What the system answers when another program holds the file.</summary>
    static int Held => OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsMacOS() ? 35 : 11;

    /// <summary>Null when another program holds the folder. The system drops the lock when its holder ends, however it ends.</summary>
    /// <exception cref="IOException">The folder can't be written.</exception>
    /// <exception cref="UnauthorizedAccessException">The folder belongs to somebody else.</exception>
    public static IDisposable? Take(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException e) when (e.HResult == Held)
        {
            return null;
        }
    }
}
