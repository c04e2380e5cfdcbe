using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>Small values that outlive the program. <see cref="Save"/> is cheap and never leaves half a file, nor a frame waiting.</summary>
public static class Preferences
{
    const string File = "preferences.json";
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static SortedDictionary<string, string> values = [];
    static string? folder;
    static volatile bool changed;
    static Task saving = Task.CompletedTask;

    public static bool Has(string key) => Values.ContainsKey(key);
    public static string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);
    public static int GetInt(string key, int otherwise = 0) => int.TryParse(Values.GetValueOrDefault(key), out var value) ? value : otherwise;
    public static float GetFloat(string key, float otherwise = 0) => float.TryParse(Values.GetValueOrDefault(key), out var value) ? value : otherwise;

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value)
            return;
        Values[key] = value;
        changed = true;
    }

    public static void Set(string key, int value) => Set(key, value.ToString());
    public static void Set(string key, float value) => Set(key, value.ToString());
    public static void Remove(string key) => changed |= Values.Remove(key);

    public static void Clear()
    {
        changed |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>
    /// Writes what has changed, in the background. What can't be written now, because another program holds the file, goes with the next
    /// call. Without a data folder the values live only as long as the program.
    /// </summary>
    public static void Save()
    {
        if (!changed || App.DataFolder == "")
            return;
        changed = false;
        var path = Files.FullPath(File);
        var bytes = JsonSerializer.SerializeToUtf8Bytes(Values, readable);
        saving = saving.ContinueWith(_ => Write(path, bytes), TaskScheduler.Default);
    }

    /// <summary>Waits until all that was saved is on the disk.</summary>
    internal static void Finish() => saving.Wait();

    /// <summary>Discards unsaved changes.</summary>
    internal static void Reset()
    {
        Finish();
        folder = null;
    }

    static void Write(string path, byte[] bytes)
    {
        try
        {
            Files.Replace(path, bytes, flush: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            changed = true;
            Log.Warning($"The preferences can't be saved now: {e.Message}");
        }
    }

    static SortedDictionary<string, string> Values
    {
        get
        {
            if (folder != App.DataFolder)
            {
                Finish();
                folder = App.DataFolder;
                values = Load();
                changed = false;
            }
            return values;
        }
    }

    static SortedDictionary<string, string> Load()
    {
        try
        {
            if (App.DataFolder != "" && Files.Read(File) is { } bytes)
                return new(JsonSerializer.Deserialize<Dictionary<string, string>>(bytes) ?? [], StringComparer.Ordinal);
        }
        catch (JsonException e)
        {
            Log.Warning($"The preferences can't be read and start empty: {e.Message}");
        }
        return new(StringComparer.Ordinal);
    }
}
