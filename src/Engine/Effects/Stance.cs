namespace Engine;

/// <summary>How a particle holds its sprite.</summary>
public enum Stance
{
    /// <summary>Towards the viewer.</summary>
    Facing,

    /// <summary>Upright on its place, like a flame or a pillar of light.</summary>
    Standing,

    /// <summary>On the ground on which its object stands.</summary>
    Lying,

    /// <summary>The sprite's top points where the particle flies.</summary>
    Flying,
}
