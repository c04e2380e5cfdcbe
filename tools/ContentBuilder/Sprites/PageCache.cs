using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder.Sprites;

/// <summary>Keeps the drawn pages of each atlas, so that a changed drawing costs only the pages of its own atlas.</summary>
sealed class PageCache(string content)
{
    const string RowsFile = "rows.txt";

    readonly string folder = Path.Combine(content, "..", "out", "pages");
    readonly HashSet<string> used = [];

    /// <summary>Drawings name their files by their bare names.</summary>
    readonly ILookup<string, string> files = Directory.EnumerateFiles(Path.Combine(content, "sprites"), "*", SearchOption.AllDirectories)
        .Where(file => Path.GetExtension(file) != ".tsv").Order(StringComparer.Ordinal)
        .ToLookup(file => Path.GetExtension(file) == ".json" ? "" : Path.GetFileNameWithoutExtension(file), file => Digest(File.ReadAllBytes(file)));

    readonly string code = Directory.Exists(CodeFolder(content))
        ? string.Concat(Directory.GetFiles(CodeFolder(content), "*.cs").Order(StringComparer.Ordinal).Select(file => Digest(File.ReadAllBytes(file))))
        : "";

    /// <summary>Copies the pages to <paramref name="output"/>, drawing them first when they are new, and returns their rows.</summary>
    /// <param name="draw">Writes the pages into a folder and returns a row for each drawing.</param>
    public string[] Fetch(string recipe, IEnumerable<string> drawings, string output, Func<string, string[]> draw)
    {
        var sources = drawings.SelectMany(drawing => drawing.Split(' ').SelectMany(word => files[Path.GetFileName(word)]).Prepend(drawing));
        var entry = Path.Combine(folder, Digest(Encoding.UTF8.GetBytes(string.Join('\n', [recipe, code, .. files[""], .. sources]))));
        lock (used)
            used.Add(entry);

        // The rows are written last, so an entry that was cut short is drawn again.
        var rows = Path.Combine(entry, RowsFile);
        if (!File.Exists(rows))
            File.WriteAllLines(rows, draw(entry));
        foreach (var page in Directory.EnumerateFiles(entry, "*.qoi", SearchOption.AllDirectories))
        {
            var target = Path.Combine(output, Path.GetRelativePath(entry, page));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(page, target);
        }
        return File.ReadAllLines(rows);
    }

    public void DropUnused()
    {
        foreach (var entry in Directory.GetDirectories(folder).Except(used))
            Directory.Delete(entry, recursive: true);
    }

    static string CodeFolder(string content) => Path.Combine(content, "..", "tools", "ContentBuilder", "Sprites");
    static string Digest(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes), 0, 12);
}
