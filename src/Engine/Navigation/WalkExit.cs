namespace Engine;

/// <summary>
/// The way from one piece of ground to the next: through a gap in the border, whose ends lie to the left and right of who
/// leaves, or from a point through the air.
/// </summary>
readonly record struct WalkExit(int To, Vector2 Left, Vector2 Right, Vector2? Landing = null);
