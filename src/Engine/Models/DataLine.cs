using System.Globalization;

namespace Engine;

/// <summary>A line of a model's text files: words, then <c>key=value/value/…</c>; what follows a # is a comment.</summary>
sealed class DataLine
{
    readonly Dictionary<string, string[]> values = [];
    readonly string file;
    readonly int number;

    DataLine(string text, string file = "", int number = 0)
    {
        (this.file, this.number) = (file, number);
        var words = new List<string>();
        foreach (var part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var sign = part.IndexOf('=');
            if (sign < 0)
                words.Add(part);
            else
                values[part[..sign]] = part[(sign + 1)..].Split('/');
        }
        Words = [.. words];
    }

    /// <summary>Returns the non-empty lines.</summary>
    public static IEnumerable<DataLine> Read(string text, string file = "")
    {
        foreach (var (index, line) in text.Split('\n').Index())
        {
            var data = new DataLine(line.Split('#')[0].TrimEnd(), file, index + 1);
            if (data.Words.Length > 0)
                yield return data;
        }
    }

    public static DataLine Parse(string line) => new(line);

    /// <summary>The lines of all text files below a folder of the content.</summary>
    public static IEnumerable<DataLine> ReadFolder(string folder)
    {
        var files = Resources.Store.Files;
        foreach (var path in files.Paths)
            if (path.StartsWith(folder, StringComparison.OrdinalIgnoreCase) && path.EndsWith(".txt", StringComparison.OrdinalIgnoreCase))
                foreach (var line in Read(System.Text.Encoding.UTF8.GetString(files.Read(path)!), path))
                    yield return line;
    }

    /// <summary>The file and the line in it, for error messages.</summary>
    public string Source => $"{file}({number})";

    public string[] Words { get; }
    public IReadOnlyDictionary<string, string[]> Values => values;
    public string[]? this[string key] => values.GetValueOrDefault(key);
    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>Sets the key unless it already has a value.</summary>
    public void Add(string key, string[] value) => values.TryAdd(key, value);

    /// <summary>Takes over every value of the other line that is not set yet.</summary>
    public void Inherit(DataLine other)
    {
        foreach (var (key, value) in other.values)
            Add(key, value);
    }

    public string? Text(string key, int place = 0) =>
        values.TryGetValue(key, out var all) && all.Length > place && all[place].Length > 0 ? all[place] : null;

    public float Number(string key, float otherwise, int place = 0) => Text(key, place) is { } text ? Number(text) : otherwise;

    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    public static float[] Numbers(string text) => Array.ConvertAll(text.Split(','), Number);
}
