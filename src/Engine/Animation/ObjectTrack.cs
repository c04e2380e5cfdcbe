namespace Engine;

/// <summary>
/// Animates one property of an object. The track's node is a path below the player's object, or "." for that object itself.
/// </summary>
readonly record struct ObjectTrack(ObjectChange Change, ClipTrack Values);
