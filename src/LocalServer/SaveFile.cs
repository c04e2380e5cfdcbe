using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>
/// A file of named texts. Each change adds a line at its end, and what is written stays as it is, so a copy that somebody makes at any
/// moment is whole. When most of it is outdated, a new file takes its place. A line holds a hash, and then as JSON the version and what
/// has changed.
/// </summary>
sealed partial class SaveFile : IDisposable
{
    const int HashLength = SHA256.HashSizeInBytes * 2;

    readonly string file;
    readonly bool isCopy;
    readonly SortedDictionary<string, string> texts = new(StringComparer.Ordinal);

    /// <summary>Null after a renewal, until the next change.</summary>
    FileStream? stream;

    /// <summary>Where the next line begins, and where the first one ended. That one held all texts.</summary>
    long end, firstEnd;

    /// <param name="isCopy">A copy need not wait for the disk.</param>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    /// <exception cref="IOException">It can't be opened now.</exception>
    public SaveFile(string file, bool isCopy = false)
    {
        (this.file, this.isCopy) = (file, isCopy);
        if (!File.Exists(file))
            Renew();
        else if (Load() is var bytes && OldSave.Is(bytes))
            TakeOver();
        else
            Read(bytes);
        stream ??= Open(file);
    }

    /// <summary>Writes the texts of another one, in the place of any file that is there.</summary>
    public SaveFile(string file, SaveFile other, bool isCopy = false)
    {
        (this.file, this.isCopy, Version) = (file, isCopy, other.Version);
        foreach (var (name, json) in other.texts)
            texts[name] = json;
        Renew();
    }

    /// <summary>In bytes. Outdated lines may take this more than the present texts do.</summary>
    public static long MostOutdated { private get; set; } = 4 << 20;

    /// <summary>Grows with each <see cref="Write"/>.</summary>
    public long Version { get; private set; }

    public string? Read(string name) => texts.GetValueOrDefault(name);

    /// <summary>The names that begin like this.</summary>
    public List<string> Names(string start) => [.. texts.Keys.Where(name => name.StartsWith(start, StringComparison.Ordinal))];

    /// <summary>Replaces texts, or deletes those that are null: all of them or, when it fails, none.</summary>
    public void Write(IReadOnlyCollection<(string Name, string? Json)> changes)
    {
        var line = Line(Version + 1, changes);
        stream ??= Open(file);
        if (stream.Length != end)
            Renew(); // The last line lacks its end, or another program has written to the file.
        stream ??= Open(file);
        try
        {
            stream.Position = end;
            stream.Write(line);
            stream.Flush(flushToDisk: !isCopy);
        }
        catch (IOException)
        {
            if (stream.Length > end)
                stream.SetLength(end);
            throw;
        }
        end += line.Length;
        Version++;
        foreach (var (name, json) in changes)
            Put(name, json);
        if (end > 2 * firstEnd + MostOutdated || !IsInPlace)
            TryRenew();
    }

    /// <summary>False when another program has replaced the file: what is written now would be gone with the old one.</summary>
    bool IsInPlace => new FileInfo(file) is { Exists: true } now && now.Length == end;

    public void Dispose() => stream?.Dispose();

    void Put(string name, string? json)
    {
        if (json is null)
            texts.Remove(name);
        else
            texts[name] = json;
    }

    /// <summary>The game goes on with the long file while the disk is full or somebody reads it, and tries again when it has grown.</summary>
    void TryRenew()
    {
        try
        {
            Renew();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            firstEnd = end;
        }
    }

    void Renew()
    {
        var next = file + ".next";
        var line = Line(Version, texts.Select(text => (text.Key, (string?)text.Value)));
        using (var made = Open(next))
        {
            made.SetLength(0);
            made.Write(line);
            made.Flush(flushToDisk: !isCopy);
        }
        stream?.Dispose(); // Windows moves nothing over an open file.
        stream = null;
        File.Move(next, file, overwrite: true);
        end = firstEnd = line.Length;
        if (!isCopy)
            FlushFolder();
    }

    /// <summary>The save of an older build stays under another name, for a player who goes back to that build.</summary>
    void TakeOver()
    {
        Version = OldSave.Read(file, texts);
        if (!isCopy)
            File.Copy(file, Path.Combine(Path.GetDirectoryName(file)!, OldSave.KeptName), overwrite: true);
        Renew();
    }

    /// <summary>Without it, later lines could be on the disk while the file's name still leads to the old one.</summary>
    void FlushFolder()
    {
        if (OperatingSystem.IsWindows())
            return; // It keeps the order by itself.
        var folder = OpenFolder(Path.GetDirectoryName(Path.GetFullPath(file))!, 0);
        _ = Flush(folder);
        _ = Close(folder);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int OpenFolder(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Flush(int file);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int file);

    /// <summary>Other users of the machine can't read the file.</summary>
    static FileStream Open(string file)
    {
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, Share = FileShare.Read | FileShare.Delete, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(file, options);
    }

    static byte[] Line(long version, IEnumerable<(string Name, string? Json)> changes)
    {
        using var json = new MemoryStream();
        using (var writer = new Utf8JsonWriter(json, new() { Encoder = Storage.Format.Encoder }))
        {
            writer.WriteStartArray();
            writer.WriteNumberValue(version);
            writer.WriteStartObject();
            foreach (var (name, text) in changes)
            {
                writer.WritePropertyName(name);
                writer.WriteRawValue(text ?? "null", skipInputValidation: true);
            }
            writer.WriteEndObject();
            writer.WriteEndArray();
        }
        var bytes = json.ToArray();
        return [.. Hash(bytes), .. bytes, (byte)'\n'];
    }

    static byte[] Hash(ReadOnlySpan<byte> json) => Encoding.ASCII.GetBytes(Convert.ToHexString(SHA256.HashData(json)));

    /// <summary>Another program can keep a file from being opened. When the open file can't be read, the disk is damaged there.</summary>
    byte[] Load()
    {
        using var opened = File.OpenRead(file);
        var bytes = new byte[opened.Length];
        try
        {
            opened.ReadExactly(bytes);
        }
        catch (IOException e)
        {
            throw new InvalidDataException($"{file} can't be read: {e.Message}", e);
        }
        return bytes;
    }

    /// <summary>The last line may lack its end after a power cut or in a copy. Whether it was needed only another file can tell.</summary>
    void Read(ReadOnlySpan<byte> rest)
    {
        var isWhole = true;
        while (!rest.IsEmpty)
        {
            var length = rest.IndexOf((byte)'\n') is >= 0 and var last ? last + 1 : rest.Length;
            if (!Take(rest[..length]))
                isWhole = false;
            else if (!isWhole)
                throw new InvalidDataException($"{file} is damaged in its middle.");
            else
                end += length;
            firstEnd = firstEnd == 0 ? end : firstEnd;
            rest = rest[length..];
        }
        if (end == 0)
            throw new InvalidDataException($"{file} has nothing that can be read.");
    }

    /// <summary>Returns false for a line that is damaged or not finished.</summary>
    bool Take(ReadOnlySpan<byte> line)
    {
        if (line.Length <= HashLength || line[^1] != '\n' || line[HashLength..^1] is var json && !line[..HashLength].SequenceEqual(Hash(json)))
            return false;
        using var change = JsonDocument.Parse(json.ToArray(), new() { MaxDepth = int.MaxValue });
        Version = change.RootElement[0].GetInt64();
        foreach (var text in change.RootElement[1].EnumerateObject())
            Put(text.Name, text.Value.ValueKind == JsonValueKind.Null ? null : text.Value.GetRawText());
        return true;
    }
}
