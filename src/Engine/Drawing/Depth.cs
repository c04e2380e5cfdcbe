namespace Engine;

/// <summary>What drawing does with the depth of what was drawn before.</summary>
enum Depth
{
    /// <summary>Widgets: the later one is above.</summary>
    Ignored,

    /// <summary>Transparent things of the world are hidden by solid ones.</summary>
    Tested,

    /// <summary>Solid things hide each other.</summary>
    Written,
}
