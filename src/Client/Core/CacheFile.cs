using System.Diagnostics.CodeAnalysis;

namespace GameClient;

/// <summary>Stores text files by name between runs. A missing file reads as no data, and no call throws.</summary>
public static class CacheFile
{
    /// <summary>Ends with a slash. Each account on each server has a folder of its own.</summary>
    public static string RootDir { get => field ?? App.DataFolder + "/"; set; }

    public static bool Read(string name, [NotNullWhen(true)] out string? content)
    {
        content = null;
        try
        {
            content = Files.ReadText(PathOf(name));
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        return content is not null;
    }

    public static bool Save(string name, string text) => Save(name, System.Text.Encoding.UTF8.GetBytes(text));

    public static bool Save(string name, byte[] bytes)
    {
        try
        {
            Files.Write(PathOf(name), bytes);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }

    /// <summary>Hands a file's text to <paramref name="load"/>. Returns false when the file is unreadable or the call throws.</summary>
    public static bool TryLoad(string name, Action<string> load)
    {
        if (!Read(name, out var text))
            return false;
        try
        {
            load(text);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }

    public static bool IsFileExist(string name) => File.Exists(RootDir + name);
    public static bool IsDirExist(string name) => Directory.Exists(RootDir + name);

    /// <summary>Returns true also when there was no such file.</summary>
    public static bool DeleteFile(string name)
    {
        try
        {
            Files.Delete(PathOf(name));
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>Deletes a folder and its content. Returns false when there is no such folder.</summary>
    public static bool DeleteDir(string name)
    {
        try
        {
            var exists = IsDirExist(name);
            Files.DeleteFolder(PathOf(name));
            return exists;
        }
        catch (Exception)
        {
            return false;
        }
    }

    /// <summary>Empties the root folder.</summary>
    public static void Clear()
    {
        if (DeleteDir(""))
            Directory.CreateDirectory(RootDir);
    }

    /// <exception cref="ArgumentException">
    /// The path leads into the folder of downloaded updates. The game trusts the settings there, and scripts can change the names of caches.
    /// </exception>
    static string PathOf(string name)
    {
        var path = Files.FullPath(RootDir + name);
        if (Path.GetRelativePath(Files.FullPath(ResManager.FullDownloadDir), path).StartsWith("..", StringComparison.Ordinal))
            return path;
        throw new ArgumentException($"\"{name}\" belongs to the updates");
    }
}
