namespace Engine;

/// <summary>
/// A connection between two ground triangles: a shared edge, with its left and right ends as seen when leaving, or a jump from a
/// point.
/// </summary>
readonly record struct WalkExit(int To, Vector2 Left, Vector2 Right, Vector2? Landing = null);
