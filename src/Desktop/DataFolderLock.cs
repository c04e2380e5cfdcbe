namespace Desktop;

/// <summary>Keeps a second program away from the data folder, where two would overwrite each other's saves.</summary>
static class DataFolderLock
{
    public static string InUse => $"The game is already running with the data folder {App.DataFolder}. Close it, or name another folder with --data.";

    /// <summary>Null when another program holds the folder. The system drops the lock when its holder ends, however it ends.</summary>
    public static IDisposable? Take(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
    }
}
