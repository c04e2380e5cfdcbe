namespace Engine;

/// <summary>Files below the program's data folder, by relative path; nothing outside it can be named.</summary>
public static class Files
{
    public static bool Exists(string path) => throw new NotImplementedException();
    public static byte[]? Read(string path) => throw new NotImplementedException();
    public static string? ReadText(string path) => throw new NotImplementedException();

    /// <summary>Makes missing folders; an interrupted write leaves the old file.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes) => throw new NotImplementedException();
    public static void WriteText(string path, string text) => throw new NotImplementedException();
    public static void Delete(string path) => throw new NotImplementedException();
    public static void DeleteFolder(string path) => throw new NotImplementedException();
    public static string[] List(string folder) => throw new NotImplementedException();
    public static string FullPath(string path) => throw new NotImplementedException();

    /// <summary>A hash of a text that is the same in every run.</summary>
    public static int StableHash(string text) => throw new NotImplementedException();
}
