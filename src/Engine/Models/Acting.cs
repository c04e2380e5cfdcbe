namespace Engine;

/// <summary>All that somebody shows in one frame. What isn't named here, he doesn't do.</summary>
/// <param name="Time">The moment of the clip that is seen.</param>
public readonly record struct Acting(AnimationClip Clip, float Time)
{
    /// <summary>The seconds in which he goes over to this clip from the one before.</summary>
    public float Fade { get; init; } = .1f;

    /// <summary>Whether he is ready for a blow, but in none. He beckons, shifts his weight, and feints with this swing.</summary>
    public bool Waits { get; init; }

    /// <inheritdoc cref="Waits"/>
    public AnimationClip? Swing { get; init; }

    /// <summary>Whether he performs for a viewer who sees him from near.</summary>
    public bool Performs { get; init; }

    /// <summary>Whether he runs on for long and is seen from the same side all the time.</summary>
    public bool Runs { get; init; }

    /// <summary>Whether his feet have nothing to stand on, and whether he falls like a log.</summary>
    public bool IsInAir { get; init; }

    /// <inheritdoc cref="IsInAir"/>
    public bool Falls { get; init; }

    /// <summary>The direction in the world in which a blow bends him, and as length how far. 1 is far.</summary>
    public Vector3 Bent { get; init; }

    /// <summary>The direction in the world to which his whole body leans, and as length how many degrees.</summary>
    public Vector3 Lean { get; init; }

    /// <summary>Whether he stands firmly, and neither steps, hops nor bends as far as the clip does.</summary>
    public bool IsFirm { get; init; }

    /// <summary>Which of several ways he reels in.</summary>
    public int Reeling { get; init; }

    /// <summary>How far a blow that meets him now squashes him, and how far he crouches where he lands, from 0 to 1.</summary>
    public float Crushed { get; init; }

    /// <inheritdoc cref="Crushed"/>
    public float Crouches { get; init; }

    /// <summary>How weary he is, from 0 to 1.</summary>
    public float Weariness { get; init; }

    /// <summary>The expression of his face.</summary>
    public string Face { get; init; } = "ready";

    /// <summary>Whether he shows anger where others show pain and worry.</summary>
    public bool IsDefiant { get; init; }

    /// <summary>Whose face he looks at, and at whom his weapon points.</summary>
    public Place? Watched { get; init; }

    /// <inheritdoc cref="Watched"/>
    public Figure? Target { get; init; }
}
