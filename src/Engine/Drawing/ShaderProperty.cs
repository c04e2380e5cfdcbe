namespace Engine;

/// <summary>A value that a shader's text asks for, and what it is when a material does not set it.</summary>
sealed class ShaderProperty(string name, string type, Vector4 start)
{
    public readonly string Name = name, Type = type;
    public readonly Vector4 Start = start;

    /// <summary>Its number in the compiled shader, -1 when that does without it.</summary>
    public int Location = -1;
}
