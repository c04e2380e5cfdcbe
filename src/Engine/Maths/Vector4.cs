namespace Engine;

/// <summary>Four numbers for a shader.</summary>
public record struct Vector4(float X, float Y, float Z, float W);
