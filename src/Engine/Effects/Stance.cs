namespace Engine;

/// <summary>How a particle's sprite is oriented.</summary>
public enum Stance
{
    /// <summary>Towards the viewer.</summary>
    Facing,

    /// <summary>Upright, like a flame or a pillar of light.</summary>
    Standing,

    /// <summary>Flat on the ground.</summary>
    Lying,

    /// <summary>The sprite's top points where the particle flies.</summary>
    Flying,
}
