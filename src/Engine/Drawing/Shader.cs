namespace Engine;

public sealed class Shader : Asset
{
    /// <summary>Finds a shader by its name; none for an unknown one.</summary>
    public static Shader? Find(string name) => throw new NotImplementedException();

    public bool IsSupported => throw new NotImplementedException();
}
