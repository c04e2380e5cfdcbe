using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A shader with its values. Changing a shared material changes all that use it.</summary>
public sealed class Material : Asset
{
    public const int FirstTransparent = 3000;

    /// <summary>The queue of models, and of those that fade: what stands behind them must be drawn first.</summary>
    public const int Solid = 2000, AfterSolid = 2500;

    static readonly Dictionary<string, Material?> shared = [];

    readonly Dictionary<string, object?> others = [];
    readonly Dictionary<string, Vector4> numbers = [];

    public Material(Shader shader) => (Shader, Name, Queue) = (shader, shader.Name, shader.IsForModels ? Solid : FirstTransparent);

    public Material(Material copied)
    {
        Shader = copied.Shader;
        MainTexture = copied.MainTexture;
        Color = copied.Color;
        Queue = copied.Queue;
        Name = copied.Name;
        numbers = new(copied.numbers);
        others = new(copied.others);
    }

    /// <summary>The default material of widgets and sprites.</summary>
    internal static Material Default { get; } = Find("UI/Default")!;

    /// <summary>The shared grey material of images and texts. It can be compared by reference.</summary>
    public static Material Grey { get; } = Find("UI/Default-Grey")!;

    /// <summary>Returns the shared material for a shader name, or null if the shader is unknown.</summary>
    public static Material? Find(string name)
    {
        if (!shared.TryGetValue(name, out var material))
            shared[name] = material = Shader.Find(name) is var shader && shader ? new Material(shader) : null;
        return material;
    }

    public Shader Shader { get; set; }
    public Texture? MainTexture { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Higher queues are drawn later; transparent queues start at 3000.</summary>
    public int Queue { get; set; }

    internal bool IsSolid => Queue < FirstTransparent;

    /// <summary>Whether the shader uses a value of this name.</summary>
    public bool Has(string property)
    {
        foreach (var known in Shader.Properties)
            if (known.Name == property)
                return true;
        return property is "_Color" or "_MainTex";
    }

    public float GetFloat(string property) => GetVector(property).X;

    public Color GetColor(string property) => GetVector(property) is var v ? new Color(v.X, v.Y, v.Z, v.W) : default;

    public Vector4 GetVector(string property)
    {
        if (property == "_Color")
            return new Vector4(Color.R, Color.G, Color.B, Color.A);
        if (numbers.TryGetValue(property, out var value))
            return value;
        foreach (var known in Shader.Properties)
            if (known.Name == property)
                return known.Start;
        return default;
    }

    public Texture? GetTexture(string property) => property == "_MainTex" ? MainTexture : others.GetValueOrDefault(property) as Texture;

    public void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    public void Set(string property, int value) => Set(property, new Vector4(value, 0, 0, 0));

    public void Set(string property, Color value) => Set(property, new Vector4(value.R, value.G, value.B, value.A));

    public void Set(string property, Vector4 value)
    {
        if (property == "_Color")
            Color = new Color(value.X, value.Y, value.Z, value.W);
        else
            numbers[property] = value;
    }

    public void Set(string property, in Matrix value) => others[property] = value;

    /// <summary>Sets an array of vectors, which the shader need not have.</summary>
    public void Set(string property, Vector4[] values) => others[property] = values;

    public void Set(string property, Texture? value)
    {
        if (property == "_MainTex")
            MainTexture = value;
        else
            others[property] = value;
    }

    /// <summary>Uploads the values to the shader in use.</summary>
    internal void Apply(Shader shader)
    {
        shader.SetColor(Color);
        shader.SetTimes();
        foreach (var (name, value) in others)
            if (value is Vector4[] values)
                shader.SetVectors(name, values);
        var slot = 1;
        foreach (var property in shader.Properties)
        {
            if (shader.Locate(property.Name) is var location && location < 0)
                continue;
            switch (property.Type)
            {
                case "sampler2D":
                    Gl.ActiveTexture(TextureUnit.Texture0 + slot);
                    (others.GetValueOrDefault(property.Name) as Texture ?? Batch.White).Use();
                    Gl.ActiveTexture(TextureUnit.Texture0);
                    Gl.Uniform1(location, slot++);
                    break;
                case "mat4":
                    shader.SetMatrix(others.GetValueOrDefault(property.Name) as Matrix? ?? Matrix.Identity, property.Name);
                    break;
                case "int":
                    Gl.Uniform1(location, (int)GetFloat(property.Name));
                    break;
                case "float":
                    Gl.Uniform1(location, GetFloat(property.Name));
                    break;
                default:
                    shader.SetVectors(property.Name, [GetVector(property.Name)]);
                    break;
            }
        }
    }
}
