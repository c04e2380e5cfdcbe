using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine;

/// <summary>How pixels get their colour: the text of a main function, and the values that it declares for materials to set.</summary>
public sealed partial class Shader : Asset
{
    static readonly Dictionary<string, Shader?> found = [];

    /// <summary>Values that materials do not keep by name.</summary>
    static readonly string[] common = ["_MainTex", "_Color", "_Time", "_SceneTime"];

    readonly string text;
    readonly Dictionary<string, int> locations = [];
    CardHandle program;
    int matrix, color, time, sceneTime;

    internal ShaderProperty[] Properties { get; }

    /// <param name="name">Shaders of a folder may share a Vertex and a Start of their own.</param>
    /// <param name="text">What follows after <c>Start.glsl</c>.</param>
    public Shader(string name, string text)
    {
        (Name, this.text) = (name, text);
        Properties = [.. Declaration().Matches(Shared("Start") + text).Where(match => !common.Contains(match.Groups["name"].Value)).Select(match => new ShaderProperty(match.Groups["name"].Value, match.Groups["type"].Value, Start(match.Groups["start"].Value)))];
    }

    /// <summary>Finds a shader by its name; none for an unknown one.</summary>
    public static Shader? Find(string name)
    {
        if (!found.TryGetValue(name, out var shader))
            found[name] = shader = Read(name) is { } text ? new Shader(name, text) : null;
        return shader;
    }

    /// <summary>Those for models read another kind of points than all others.</summary>
    internal bool IsForModels => Name.StartsWith("Models/");

    public bool IsSupported => !Window.IsOpen || Use() != Rlgl.GetShaderIdDefault();

    /// <summary>The compiled shader's number on the graphics card.</summary>
    internal uint Use()
    {
        if (program == 0)
            Compile();
        return program;
    }

    internal void SetMatrix(in Matrix value) => Rlgl.SetUniformMatrix(matrix, Unsafe.BitCast<Matrix, System.Numerics.Matrix4x4>(value));

    internal unsafe void SetColor(Color value) => Rlgl.SetUniform(color, &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>Looks run on while the game's own time stands still.</summary>
    internal void SetTimes()
    {
        SetTime(time, Time.RealNow);
        SetTime(sceneTime, Time.SinceScene);
    }

    static unsafe void SetTime(int location, double seconds)
    {
        var value = (float)seconds;
        if (location >= 0)
            Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Float, 1);
    }

    unsafe void Compile()
    {
        locations.Clear();
        fixed (byte* vertices = Encoding.UTF8.GetBytes(Shared("Vertex") + "\0"), pixels = Encoding.UTF8.GetBytes(Shared("Start") + text + "\0"))
            program = Rlgl.LoadShaderCode((sbyte*)vertices, (sbyte*)pixels);
        if (program == Rlgl.GetShaderIdDefault())
            Log.Error($"The shader {Name} does not compile", this);
        matrix = Locate("_Matrix");
        color = Locate("_Color");
        time = Locate("_Time");
        sceneTime = Locate("_SceneTime");
        foreach (var property in Properties)
            property.Location = Locate(property.Name);
    }

    string Shared(string part) => Read(Name[..(Name.LastIndexOf('/') + 1)] + part) ?? Read(part)!;

    /// <summary>Hands values to a list of vectors, when the shader has one of this name; it must be in use.</summary>
    internal unsafe void SetVectors(string name, ReadOnlySpan<Vector4> values)
    {
        if (!locations.TryGetValue(name, out var location))
            locations[name] = location = Locate(name);
        fixed (Vector4* start = values)
            if (location >= 0)
                Rlgl.SetUniform(location, start, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    internal unsafe void SetNumber(string name, float value)
    {
        if (!locations.TryGetValue(name, out var location))
            locations[name] = location = Locate(name);
        if (location >= 0)
            Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Float, 1);
    }

    unsafe int Locate(string name)
    {
        fixed (byte* start = Encoding.UTF8.GetBytes(name + "\0"))
            return Rlgl.GetLocationUniform(program, (sbyte*)start);
    }

    static string? Read(string name)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream($"Shaders/{name}.glsl");
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    static Vector4 Start(string numbers)
    {
        Span<float> values = stackalloc float[4];
        var count = 0;
        foreach (Match number in Number().Matches(numbers))
            if (count < 4)
                values[count++] = float.Parse(number.Value, CultureInfo.InvariantCulture);
        if (count == 1 && numbers.Contains('('))
            values.Fill(values[0]);
        return new Vector4(values[0], values[1], values[2], values[3]);
    }

    [GeneratedRegex(@"^\s*uniform\s+(?<type>\w+)\s+(?<name>\w+)\s*(=\s*(vec\d)?(?<start>[^;]+))?;", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    [GeneratedRegex(@"-?(\d+\.?\d*|\.\d+)")]
    private static partial Regex Number();
}
