namespace Engine;

/// <summary>How a clip changes an object over time. The values' node is its path below the player's object, or "." for that itself.</summary>
readonly record struct ObjectTrack(ObjectChange Change, ClipTrack Values);
