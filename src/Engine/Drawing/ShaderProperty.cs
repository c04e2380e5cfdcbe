namespace Engine;

/// <summary>A uniform that a shader declares, with its default value.</summary>
sealed class ShaderProperty(string name, string type, Vector4 start)
{
    public readonly string Name = name, Type = type;
    public readonly Vector4 Start = start;

    /// <summary>The uniform location, or -1 if the compiled shader does not use it.</summary>
    public int Location = -1;
}
