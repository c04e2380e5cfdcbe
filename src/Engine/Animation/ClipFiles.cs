/*
 * Parses the clip texts into one dictionary by name, which both Find methods load on first use and
 * share until Reset drops it. A line that begins with "clip" starts a clip through Start, and the
 * lines after it go to Add, which fills in tracks and expressions. Order matters: a clip can copy
 * only from one that was read before it, and a later clip replaces an earlier one of the same
 * name.
 */
using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Loads the clip files in <c>clips/</c>.</summary>
static class ClipFiles
{
    static Dictionary<string, AnimationClip>? clips;

    /// <summary>Returns the clip of this name from any file, or null.</summary>
    public static AnimationClip? Find(string name) => (clips ??= ReadAll()).GetValueOrDefault(name);

    public static AnimationClip? Find(string name, string variant)
    {
        // The joined name is built on the stack and looked up as a span, so no string is
        // allocated. "idle" and "sword" need 4 + 1 + 5 = 10 characters.
        Span<char> full = stackalloc char[name.Length + 1 + variant.Length];
        full.TryWrite($"{name}.{variant}", out _);
        return (clips ??= ReadAll()).GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(full, out var clip) ? clip : null;
    }

    static Dictionary<string, AnimationClip> ReadAll()
    {
        // Clip names are case-sensitive, unlike the folder and extension compared below.
        var all = new Dictionary<string, AnimationClip>();
        var files = Resources.Store.Files;
        foreach (var path in files.Paths)
            if (path.StartsWith("clips/", StringComparison.OrdinalIgnoreCase) && path.EndsWith(".txt", StringComparison.OrdinalIgnoreCase))
                Read(Encoding.UTF8.GetString(files.Read(path)!), all, path);
        return all;
    }

    /// <summary>Parses the clips of a text into <paramref name="known"/>, replacing clips of the same name.</summary>
    /// <exception cref="TemplateException">A line can't be understood.</exception>
    public static void Read(string text, Dictionary<string, AnimationClip> known, string file = "")
    {
        AnimationClip? clip = null;
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            // A # starts a comment anywhere in a line, so colours have to be written without it.
            var words = lines[i].Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            try
            {
                // Start runs before the entry is set, so a clip that is "like" its own name copies
                // the one it is about to replace.
                if (words[0] == "clip")
                    known[words[1]] = clip = Start(words, known);
                else
                    Add(clip!, words);
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or KeyNotFoundException or NullReferenceException)
            {
                throw new TemplateException(file, i + 1, $"This is no line of a clip: {e.Message}");
            }
        }
    }

    /// <summary>
    /// Options may follow the length in any order. "clip slash 0.8 call 0.3 Hit trail 0.2 0.5"
    /// lasts 0.8 s, calls Hit at 0.3 s and has a trail from 0.2 to 0.5 s.
    /// </summary>
    static AnimationClip Start(string[] words, Dictionary<string, AnimationClip> known)
    {
        var trail = Array.IndexOf(words, "trail");
        var clip = new AnimationClip
        {
            Name = words[1],
            Length = Number(words[2]),
            Loops = words.Contains("loop"),
            Trail = trail > 0 ? (Number(words[trail + 1]), Number(words[trail + 2])) : null,
        };
        for (var i = 3; i < words.Length; i++)
        {
            if (words[i] == "call")
                clip.Events.Add(new(Number(words[i + 1]), words[i + 2]));
            else if (words[i] == "like" && known[words[i + 1]] is var other)
            {
                // Only the entries of the lists are copied. Length, looping and trail come from
                // the clip's own line.
                clip.Tracks.AddRange(other.Tracks);
                clip.ObjectTracks.AddRange(other.ObjectTracks);
                clip.Events.AddRange(other.Events);
                clip.Expressions.AddRange(other.Expressions);
            }
        }
        // Copied and own events are mixed until here. The sort is not stable, so events of the
        // same time have no promised order.
        clip.Events.Sort((a, b) => a.Time.CompareTo(b.Time));
        return clip;
    }

    static void Add(AnimationClip clip, string[] words)
    {
        // Commas separate the keys, and each key begins with its time: "arm r 0 10 0 0, 0.5 20 0
        // 0" gives two keys, at 0 and 0.5 s. A face line has no second word to skip.
        var keys = string.Join(' ', words.Skip(words[0] == "face" ? 1 : 2)).Split(',').Select(key => key.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        if (words[0] == "face")
        {
            clip.Expressions.Clear();
            clip.Expressions.AddRange(keys.Select(key => (Number(key[0]), key[1])));
        }
        else if (words[1] is "r" or "p")
        {
            var turns = words[1] == "r";
            // A new track takes the place of the one for the same node and kind, so a clip can
            // override single tracks that it copied with "like".
            clip.Tracks.RemoveAll(track => track.Node == words[0] && track.Turns == turns);
            clip.Tracks.Add(new(words[0], turns, [.. keys.Select(key => NodeKey(key, turns))]));
        }
        else
        {
            var change = Enum.Parse<ObjectChange>(words[1], ignoreCase: true);
            clip.ObjectTracks.RemoveAll(track => track.Values.Node == words[0] && track.Change == change);
            clip.ObjectTracks.Add(new(change, new(words[0], false, [.. keys.Select(key => ObjectKey(key, change))])));
        }
    }

    /// <summary>Model files are right-handed, so x is mirrored.</summary>
    static (float, Vector3) NodeKey(string[] key, bool turns)
    {
        var n = Array.ConvertAll(key, Number);
        return (n[0], turns ? new(n[1], -n[2], -n[3]) : new(-n[1], n[2], n[3]));
    }

    static (float, Vector3) ObjectKey(string[] key, ObjectChange change)
    {
        // The second attempt puts back the # that a clip line can't contain.
        if (change == ObjectChange.Color)
            return Color.TryParse(key[1], out var color) || Color.TryParse('#' + key[1], out color)
                ? (Number(key[0]), new(color.R, color.G, color.B)) : throw new FormatException($"\"{key[1]}\" is no colour");
        var n = Array.ConvertAll(key, Number);
        // A single number counts for all three axes: "0.5 2" is (2, 2, 2) at 0.5 s.
        return (n[0], n.Length == 2 ? new(n[1], n[1], n[1]) : new(n[1], n[2], n[3]));
    }

    /// <summary>
    /// The decimal separator is a point whatever the system's language.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    internal static void Reset() => clips = null;
}
