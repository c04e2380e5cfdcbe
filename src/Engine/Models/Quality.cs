namespace Engine;

/// <summary>What models may cost; the player's effect level sets it.</summary>
public static class Quality
{
    /// <summary>How finely models are built: 1 for a single one on a page, .6 for a fight, .45 for slow machines.</summary>
    public static float Detail { get; set; } = .6f;
    public static bool Outlines { get; set; } = true;
    public static bool Shadows { get; set; } = true;

    /// <summary>Whether edges of models are softened.</summary>
    public static bool Smooth { get; set; } = true;

    internal static void Reset() => (Detail, Outlines, Shadows, Smooth) = (.6f, true, true, true);
}
