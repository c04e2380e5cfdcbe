namespace Engine;

/// <summary>
/// Describes how nodes or objects change over time and which events fire meanwhile. Clips are text files in <c>clips/</c>.
/// </summary>
public sealed class AnimationClip : Asset
{
    /// <summary>In seconds.</summary>
    public float Length { get; init; }
    public bool Loops { get; init; }

    /// <summary>Sorted by time.</summary>
    public List<ClipEvent> Events { get; } = [];

    /// <summary>The tracks that animate the nodes of a model.</summary>
    public List<ClipTrack> Tracks { get; } = [];
    internal List<ObjectTrack> ObjectTracks { get; } = [];

    /// <summary>The time span in which the weapon strikes: it begins drawn far back, and ends behind whom it meets.</summary>
    public (float From, float To)? Trail { get; init; }

    /// <summary>The expressions of the face, each from its time on.</summary>
    internal List<(float From, string Name)> Expressions { get; } = [];

    /// <summary>Null where the clip leaves the face as it is.</summary>
    internal string? ExpressionAt(float time)
    {
        string? found = null;
        foreach (var (from, name) in Expressions)
            if (time >= from)
                found = name;
        return found is "-" ? null : found;
    }

    /// <summary>Finds "name.variant", or else the plain name. Returns null if neither exists.</summary>
    public static AnimationClip? Find(string name, string? variant = null) =>
        (variant is null ? null : ClipFiles.Find(name, variant)) ?? ClipFiles.Find(name);

    /// <summary>Finds the variant for a look: its own, or else the one for its manner, or for how it holds its weapon.</summary>
    public static AnimationClip? For(Look? look, string name) =>
        look ? ClipFiles.Find(name, look.Name) ?? (look.Manner is { } manner ? ClipFiles.Find(name, manner) : null) ?? Find(name, look.Hold) : Find(name);

    /// <summary>Wraps the time for a looping clip and clamps it for any other.</summary>
    public float TimeWithin(float time) => Loops ? Maths.Repeat(time, Length) : Math.Clamp(time, 0, Length);
}
