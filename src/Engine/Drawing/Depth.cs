namespace Engine;

/// <summary>How drawing uses the depth buffer.</summary>
enum Depth
{
    /// <summary>For widgets, which are layered in drawing order.</summary>
    Ignored,

    /// <summary>For transparent objects, which opaque ones hide.</summary>
    Tested,

    /// <summary>For opaque objects.</summary>
    Written,
}
