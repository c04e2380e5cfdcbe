namespace Engine;

/// <summary>The colours of a field and the light over it: a line of <c>fields/moods.txt</c>.</summary>
public sealed class Mood : Asset
{
    /// <summary>How much brighter than it is painted a tint of <c>ffffff</c> makes the ground. Grey leaves it as it is.</summary>
    const float BrightestTint = 255f / 128;

    static Dictionary<string, Mood>? all;

    Daylight? light;

    Mood(DataLine line) => (Line, Name) = (line, line.Words[0]);

    internal DataLine Line { get; }

    /// <summary>Returns null for an unknown name.</summary>
    public static Mood? Find(string name) => (all ??= ReadAll()).GetValueOrDefault(name);

    /// <summary>A line with <c>like=other</c> takes what it leaves open from that earlier line.</summary>
    static Dictionary<string, Mood> ReadAll()
    {
        var moods = new Dictionary<string, Mood>();
        foreach (var line in DataLine.ReadFolder("fields/moods"))
        {
            if (line.Text("like") is { } other)
                line.Inherit(moods[other].Line);
            moods.Add(line.Words[0], new Mood(line));
        }
        return moods;
    }

    /// <summary>A colour by its name in the line.</summary>
    public Color this[string name] => Color.Parse("#" + Line.Text(name));

    /// <summary>Applies the mood's lighting to models and ground.</summary>
    public void Shine()
    {
        Lighting.Reset();
        Light.Shine();
    }

    internal Daylight Light => light ??= new(
        Line.Has("sun") ? this["sun"] * 1.08f : Lighting.UsualSun,
        Line.Has("shade") ? this["shade"] : Lighting.UsualShade,
        this["mist"].WithAlpha(.75f),
        Line.Has("tint") ? this["tint"] * BrightestTint : Color.White);

    /// <summary>What comes over the land in the second and the last act of a fight between two teams, or nothing if the line doesn't name it.</summary>
    public Gloom[] Acts => Line.Has("lateLow")
        ? [new(this["lateLow"], this["lateHigh"], this["lateLand"]), new(this["lastLow"], this["lastHigh"], this["lastLand"])] : [];

    /// <summary>The hours that pass over the land of this mood, which is the first of them.</summary>
    internal Mood[] Hours => [this, .. Line.Text("hours")?.Split(',').Select(name => all![name]) ?? []];

    /// <summary>Sets each value that the material's shader declares, as <c>_name</c>: a colour, or up to four numbers.</summary>
    internal void Paint(Material material)
    {
        foreach (var name in Line.Values.Keys.Where(name => material.Has("_" + name)))
        {
            if (Line.Text(name)!.Contains(','))
                material.Set("_" + name, Padded(DataLine.Numbers(Line.Text(name)!)));
            else
                material.Set("_" + name, this[name]);
        }

        static Vector4 Padded(float[] n) => new(n[0], n[1], n.ElementAtOrDefault(2), n.ElementAtOrDefault(3));
    }

    internal static void Reset() => all = null;
}
