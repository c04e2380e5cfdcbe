using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Reads the clips that stand as text below <c>clips/</c>.</summary>
static class ClipFiles
{
    static Dictionary<string, AnimationClip>? clips;

    /// <summary>By name, in any file; none for an unknown one.</summary>
    public static AnimationClip? Find(string name) => (clips ??= ReadAll()).GetValueOrDefault(name);

    static Dictionary<string, AnimationClip> ReadAll()
    {
        var all = new Dictionary<string, AnimationClip>();
        var files = Resources.Store.Files;
        foreach (var path in files.Paths)
            if (path.StartsWith("clips/", StringComparison.OrdinalIgnoreCase))
                Read(Encoding.UTF8.GetString(files.Read(path)!), all);
        return all;
    }

    /// <summary>Adds the clips of a text to those that are known; a later one replaces an earlier one of its name.</summary>
    public static void Read(string text, Dictionary<string, AnimationClip> known)
    {
        AnimationClip? clip = null;
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words is ["clip", ..])
                known[words[1]] = clip = Start(words, known);
            else if (words.Length > 0)
                Add(clip!, words);
        }
    }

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
            else if (words[i] == "like")
                clip.Tracks.AddRange(known[words[i + 1]].Tracks);
        }
        return clip;
    }

    static void Add(AnimationClip clip, string[] words)
    {
        var turns = words[1] == "r";
        var keys = string.Join(' ', words.Skip(2)).Split(',').Select(key => Key(key, turns));
        clip.Tracks.RemoveAll(track => track.Node == words[0] && track.Turns == turns);
        clip.Tracks.Add(new(words[0], turns, [.. keys]));
    }

    /// <summary>The files are written for a right-handed space: x points the other way.</summary>
    static (float, Vector3) Key(string text, bool turns)
    {
        var n = Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), Number);
        return (n[0], turns ? new(n[1], -n[2], -n[3]) : new(-n[1], n[2], n[3]));
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    internal static void Reset() => clips = null;
}
