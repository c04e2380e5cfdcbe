namespace Engine;

/// <summary>A movement: how a model's nodes or objects change over time, and what is called meanwhile. Clips stand as text in <c>clips/</c>.</summary>
public sealed class AnimationClip : Asset
{
    /// <summary>In seconds.</summary>
    public float Length { get; init; }
    public bool Loops { get; init; }

    /// <summary>In the order of their times.</summary>
    public List<ClipEvent> Events { get; } = [];

    /// <summary>Those of models' nodes.</summary>
    public List<ClipTrack> Tracks { get; } = [];
    internal List<ObjectTrack> ObjectTracks { get; } = [];

    /// <summary>From when to when a weapon leaves a trail.</summary>
    public (float From, float To)? Trail { get; init; }

    /// <summary>Finds a clip by its name; with a variant first "name.variant", then the plain one. None for an unknown one.</summary>
    public static AnimationClip? Find(string name, string? variant = null) =>
        (variant is null ? null : ClipFiles.Find(name, variant)) ?? ClipFiles.Find(name);

    /// <summary>Where a moment lies within the clip: loops begin anew, others stay at their end.</summary>
    public float TimeWithin(float time) => Loops ? Maths.Repeat(time, Length) : Math.Clamp(time, 0, Length);
}
