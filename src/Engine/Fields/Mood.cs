namespace Engine;

/// <summary>The colours of a field and the light over it: a line of <c>fields/moods.txt</c>.</summary>
public sealed class Mood : Asset
{
    static Dictionary<string, Mood>? all;

    Mood(DataLine line) => (Line, Name) = (line, line.Words[0]);

    internal DataLine Line { get; }

    /// <summary>None for an unknown one.</summary>
    public static Mood? Find(string name) =>
        (all ??= DataLine.ReadFolder("fields/moods").Select(line => new Mood(line)).ToDictionary(mood => mood.Name)).GetValueOrDefault(name);

    /// <summary>A colour by its name in the line.</summary>
    public Color this[string name] => Color.Parse("#" + Line.Text(name));

    /// <summary>Lets models and grounds stand in its light.</summary>
    public void Shine()
    {
        Lighting.Reset();
        if (Line.Has("sun"))
            Lighting.SunColor = this["sun"] * 1.08f;
        if (Line.Has("shade"))
            Lighting.ShadeColor = this["shade"];
        Lighting.Mist = this["mist"].WithAlpha(.75f);
    }

    /// <summary>Gives all its colours to a material, each with a line before its name.</summary>
    internal void Paint(Material material)
    {
        foreach (var name in Line.Values.Keys)
            material.Set("_" + name, this[name]);
    }

    internal static void Reset() => all = null;
}
