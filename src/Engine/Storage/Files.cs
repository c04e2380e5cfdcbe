namespace Engine;

/// <summary>
/// Files below the program's data folder, by relative path; nothing outside it can be named. The databases directly in that folder
/// belong to the server on this machine and can't be named either.
/// </summary>
public static class Files
{
    const string Unfinished = ".unfinished", Database = ".db";

    public static bool Exists(string path) => File.Exists(FullPath(path));

    /// <summary>Returns null if the file does not exist.</summary>
    public static byte[]? Read(string path) => FullPath(path) is var full && File.Exists(full) ? File.ReadAllBytes(full) : null;
    public static string? ReadText(string path) => FullPath(path) is var full && File.Exists(full) ? File.ReadAllText(full) : null;

    /// <summary>Makes missing folders; an interrupted write leaves the old file. Other users of the machine can't read it.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes) => Replace(FullPath(path), bytes, flush: false);

    /// <param name="flush">Waits for the disk, so that a power cut, too, leaves one of both files whole. That can take longer than a frame.</param>
    internal static void Replace(string full, ReadOnlySpan<byte> bytes, bool flush)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(full + Unfinished, options))
        {
            file.Write(bytes);
            file.Flush(flush);
        }
        File.Move(full + Unfinished, full, overwrite: true);
    }

    public static void WriteText(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Delete(string path)
    {
        var full = FullPath(path);
        if (File.Exists(full))
            File.Delete(full);
    }

    /// <summary>The length of all files directly in a folder, in bytes.</summary>
    public static long LengthOf(string folder) =>
        new DirectoryInfo(FullPath(folder)) is { Exists: true } found ? found.EnumerateFiles().Sum(file => file.Length) : 0;

    /// <summary>Deletes a folder recursively, but never the data folder itself.</summary>
    public static void DeleteFolder(string path)
    {
        var full = FullPath(path);
        if (full == Root)
            throw new ArgumentException("The data folder can't be deleted");
        if (Directory.Exists(full))
            Directory.Delete(full, recursive: true);
    }

    /// <summary>The paths of the files directly in a folder, in the order of their names.</summary>
    public static string[] List(string folder)
    {
        var full = FullPath(folder);
        if (!Directory.Exists(full))
            return [];
        return [.. Directory.EnumerateFiles(full)
            .Where(file => !file.EndsWith(Unfinished))
            .Select(file => $"{folder}/{Path.GetFileName(file)}")
            .Order(StringComparer.Ordinal)];
    }

    /// <summary>Returns the absolute path.</summary>
    /// <exception cref="ArgumentException">The path leads out of the data folder or names a database of the server.</exception>
    public static string FullPath(string path)
    {
        var full = Absolute(Path.Combine(Root, path));
        if (!IsWithin(Root, full))
            throw new ArgumentException($"\"{path}\" lies outside the data folder");
        if (IsServers(full))
            throw new ArgumentException($"\"{path}\" belongs to the server");
        return full;
    }

    /// <summary>Returns the absolute path of a file that the game may read: one of the data folder or of the content.</summary>
    /// <exception cref="ArgumentException">It lies elsewhere.</exception>
    internal static string Readable(string path)
    {
        var full = Path.GetFullPath(path);
        return IsContent(full) ? full : FullPath(full);
    }

    /// <summary>Tells it from the path alone, without a look at the disk.</summary>
    internal static bool IsReadable(string path) => Path.GetFullPath(path) is var full && (IsContent(full) || IsOwn(full));

    static bool IsContent(string full) => App.ContentFolder != "" && IsWithin(Absolute(App.ContentFolder), full);
    static bool IsOwn(string full) => IsWithin(Root, full) && !IsServers(full);
    static bool IsServers(string full) => Path.GetDirectoryName(full) == Root && Path.GetFileName(full).Contains(Database, StringComparison.OrdinalIgnoreCase);

    static string Root => Absolute(App.DataFolder);
    static string Absolute(string folder) => Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
    static bool IsWithin(string folder, string full) => full == folder || full.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>A hash of a text that is the same in every run.</summary>
    public static int StableHash(string text)
    {
        var hash = 2166136261;
        foreach (var character in text)
            hash = unchecked((hash ^ character) * 16777619);
        return (int)hash;
    }
}
