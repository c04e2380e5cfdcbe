namespace Engine;

/// <summary>A shader with its values. Changing a shared material changes all that use it.</summary>
public sealed class Material : Asset
{
    public Material(Shader shader) => throw new NotImplementedException();
    public Material(Material copied) => throw new NotImplementedException();

    public Shader Shader { get; set; }
    public Texture? MainTexture { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>3000 is the first transparent one; higher is drawn later.</summary>
    public int Queue { get; set; } = 3000;

    public bool Has(string property) => throw new NotImplementedException();
    public float GetFloat(string property) => throw new NotImplementedException();
    public Color GetColor(string property) => throw new NotImplementedException();
    public Vector4 GetVector(string property) => throw new NotImplementedException();
    public Texture? GetTexture(string property) => throw new NotImplementedException();
    public void Set(string property, float value) => throw new NotImplementedException();
    public void Set(string property, int value) => throw new NotImplementedException();
    public void Set(string property, Color value) => throw new NotImplementedException();
    public void Set(string property, Vector4 value) => throw new NotImplementedException();
    public void Set(string property, in Matrix value) => throw new NotImplementedException();
    public void Set(string property, Texture? value) => throw new NotImplementedException();
}
