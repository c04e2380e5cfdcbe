namespace Engine;

/// <summary>Calls a method of the object's components at a moment of a clip.</summary>
public record struct ClipEvent(float Time, string Method, object? Argument = null);
