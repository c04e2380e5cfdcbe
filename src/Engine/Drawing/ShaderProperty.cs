namespace Engine;

/// <summary>A uniform that a shader declares, with its default value.</summary>
sealed record ShaderProperty(string Name, string Type, Vector4 Start);
