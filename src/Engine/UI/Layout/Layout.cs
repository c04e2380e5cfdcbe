namespace Engine;

/// <summary>Brings sizes up to date that depend on texts and children.</summary>
public static class Layout
{
    /// <summary>Does now, for this branch, what the end of the frame would do.</summary>
    public static void Update(RectPlace branch) => throw new NotImplementedException();

    /// <summary>Asks for the groups above to be placed again at the end of the frame.</summary>
    public static void Mark(RectPlace changed) => throw new NotImplementedException();

    /// <summary>Places marked groups and makes the triangles of changed widgets.</summary>
    internal static void UpdateAll() { }

    internal static void Reset() { }
}
