namespace Server;

/// <summary>
/// The file with the players' progress and its copy, which gets each change too. When the save is damaged or gone, the copy takes its
/// place only after the player has been asked.
/// </summary>
sealed class SaveFiles : IDisposable
{
    /// <summary>A save of an older build can have the last two beside it.</summary>
    static readonly string[] endings = ["", "-wal", "-shm"];

    readonly string copyFile;
    readonly Action<string> log;
    readonly SaveFile save;
    SaveFile? copy;

    /// <exception cref="DamagedSaveException">The save is damaged or gone, or it lacks what its copy has.</exception>
    /// <exception cref="IOException">The save can't be opened now.</exception>
    public SaveFiles(string folder, Action<string> log)
    {
        this.log = log;
        copyFile = Copy(folder);
        var file = Save(folder);
        var isNew = !File.Exists(file) && !File.Exists(copyFile);
        copy = OpenCopy();
        try
        {
            if (!isNew && (!File.Exists(file) || new FileInfo(file).Length == 0))
                throw new InvalidDataException("It is gone.");
            save = new(file);
            if (copy?.Version > save.Version)
                throw new DamagedSaveException(file, hasCopy: true, new InvalidDataException("It lacks what its copy has.")) { IsOlder = true };
            if (save.Version == 0)
                save.Write([]); // A copy that is above 0 is complete.
        }
        catch (Exception e)
        {
            var hasCopy = copy is { Version: > 0 };
            Dispose();
            if (isNew)
                Delete(file); // An empty file would look like a save that is gone.
            if (e is InvalidDataException)
                throw new DamagedSaveException(file, hasCopy, e);
            throw;
        }
        if (copy is null && File.Exists(copyFile))
            TryCopy(() => File.Move(copyFile, Replaced(copyFile), overwrite: true));
        CopyAll();
    }

    /// <summary>Puts the copy in the place of the save, which is kept beside it.</summary>
    public static void TakeCopy(string folder)
    {
        var file = Save(folder);
        if (File.Exists(file)) // Else it was moved in an earlier attempt.
            Delete(Replaced(file));
        foreach (var ending in endings)
        {
            if (File.Exists(file + ending))
                File.Move(file + ending, Replaced(file) + ending);
        }
        using var copy = new SaveFile(Copy(folder), isCopy: true);
        using var save = new SaveFile(file, copy);
    }

    public string? Read(string name) => save.Read(name);
    public List<string> Names(string start) => save.Names(start);

    /// <summary>Returns once the changes are on the disk.</summary>
    public void Write(IReadOnlyCollection<(string Name, string? Json)> changes)
    {
        save.Write(changes);
        if (copy is null)
            CopyAll();
        else
            TryCopy(() => copy.Write(changes));
    }

    public void Dispose()
    {
        save?.Dispose();
        copy?.Dispose();
    }

    /// <summary>Returns null when there is none, or none that can be used. That one is kept under another name.</summary>
    SaveFile? OpenCopy()
    {
        try
        {
            return File.Exists(copyFile) ? new(copyFile, isCopy: true) : null;
        }
        catch (InvalidDataException e)
        {
            log($"[Server] The copy of the save can't be used: {e.Message}");
            return null;
        }
    }

    void CopyAll() => TryCopy(() =>
    {
        copy?.Dispose();
        copy = new(copyFile, save, isCopy: true);
    });

    /// <summary>The game goes on without a copy while there is no room for one; the next change makes it anew.</summary>
    void TryCopy(Action change)
    {
        try
        {
            change();
        }
        catch (Exception e) when (IsExpected(e))
        {
            log($"[Server] The save can't be copied now: {e.Message}");
            copy?.Dispose();
            copy = null;
        }
    }

    static bool IsExpected(Exception e) => e is IOException or InvalidDataException or UnauthorizedAccessException;

    static void Delete(string file)
    {
        foreach (var ending in endings)
            File.Delete(file + ending);
    }

    static string Save(string folder) => Find(folder, "Server.db");
    static string Copy(string folder) => Find(folder, "Server.copy.db");
    static string Replaced(string file) => Path.ChangeExtension(file, ".replaced.db");

    /// <summary>A player may keep a file elsewhere, behind a link.</summary>
    static string Find(string folder, string name)
    {
        var file = Path.Combine(folder, name);
        return new FileInfo(file).LinkTarget is null ? file : File.ResolveLinkTarget(file, returnFinalTarget: true)!.FullName;
    }
}
