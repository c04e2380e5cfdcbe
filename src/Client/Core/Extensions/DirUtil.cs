namespace GameClient;

public static class DirUtil
{
    /// <summary>Makes the missing folders of a path; its first piece is taken as given.</summary>
    public static void CreateDir(string path)
    {
        if (path.Contains('/'))
            Directory.CreateDirectory(path);
    }

    /// <summary>Makes the folders above a file.</summary>
    public static void CreateDirForFile(string file) => CreateDir(file[..file.LastIndexOf('/')]);
}
