using System.IO.Compression;

namespace Engine;

/// <summary>
/// The files of a folder or archive, found by case-insensitive path with or without the extension. Files in <c>shortNames</c> can also
/// be found by their bare names.
/// </summary>
sealed class ResourceFiles
{
    /// <summary>In bytes. A small archive can claim to hold files that fill the memory.</summary>
    const long LongestPacked = 128 << 20;

    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    readonly Func<string, byte[]> read;

    ResourceFiles(IEnumerable<string> paths, string shortNames, Func<string, byte[]> read)
    {
        this.read = read;
        Paths = [.. paths.Order(StringComparer.Ordinal)];
        foreach (var path in Paths)
        {
            files.TryAdd(path, path);
            files.TryAdd(Path.ChangeExtension(path, null), path);
        }
        foreach (var path in Paths.Where(path => path.StartsWith(shortNames, StringComparison.OrdinalIgnoreCase)))
        {
            files.TryAdd(Path.GetFileName(path), path);
            files.TryAdd(Path.GetFileNameWithoutExtension(path), path);
        }
    }

    public static ResourceFiles Of(string folder, string shortNames) => new(
        Directory.Exists(folder)
            ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
                .Where(path => path[0] != '.')
            : [],
        shortNames, path => File.ReadAllBytes(Path.Combine(folder, path)));

    /// <exception cref="InvalidDataException">The bytes are not an archive.</exception>
    public static ResourceFiles Of(byte[] archive)
    {
        var zip = new ZipArchive(new MemoryStream(archive));
        return new(zip.Entries.Where(entry => entry.Name != "").Select(entry => entry.FullName), "", path =>
        {
            lock (zip)
            {
                var entry = zip.GetEntry(path)!;
                if (entry.Length > LongestPacked)
                    throw new InvalidDataException($"{path} is too long");
                using var stream = entry.Open();
                var bytes = new MemoryStream();
                stream.CopyTo(bytes);
                return bytes.ToArray();
            }
        });
    }

    /// <summary>The paths of all files, extensions included.</summary>
    public string[] Paths { get; }

    /// <summary>Returns the actual path of a file, or null.</summary>
    public string? Find(string path) => files.GetValueOrDefault(path);

    public byte[]? Read(string path) => Find(path) is { } file ? read(file) : null;
}
