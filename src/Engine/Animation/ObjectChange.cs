namespace Engine;

/// <summary>The property that a track animates. Moves, turns (degrees) and scales are relative to the initial state.</summary>
enum ObjectChange
{
    Move,
    Turn,
    Scale,
    Color,
    Alpha,
}
