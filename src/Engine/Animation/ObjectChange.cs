namespace Engine;

/// <summary>What a track changes on an object. Moves, turns (degrees) and sizes add to how it stood before.</summary>
enum ObjectChange
{
    Move,
    Turn,
    Scale,
    Color,
    Alpha,
}
