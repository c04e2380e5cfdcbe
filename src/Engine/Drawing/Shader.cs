using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A fragment shader's source and the properties that it declares for materials.</summary>
public sealed partial class Shader : Asset
{
    static readonly Dictionary<string, Shader?> found = [];

    /// <summary>Built-in uniforms that are not material properties.</summary>
    static readonly string[] common = ["_MainTex", "_Color", "_Time", "_SceneTime"];

    readonly string text;
    readonly Dictionary<string, int> locations = [];
    CardHandle program;
    bool fails;

    internal ShaderProperty[] Properties { get; }

    /// <param name="name">A shader folder may have its own Vertex and Start files.</param>
    /// <param name="text">The source that follows <c>Start.glsl</c>.</param>
    public Shader(string name, string text)
    {
        (Name, this.text) = (name, text);
        Properties = [.. Declaration().Matches(Shared("Start") + text).Where(match => !common.Contains(match.Groups["name"].Value)).Select(match => new ShaderProperty(match.Groups["name"].Value, match.Groups["type"].Value, Start(match.Groups["start"].Value)))];
    }

    /// <summary>Finds a shader by its name; null for an unknown one.</summary>
    public static Shader? Find(string name)
    {
        if (!found.TryGetValue(name, out var shader))
            found[name] = shader = Read(name) is { } text ? new Shader(name, text) : null;
        return shader;
    }

    /// <summary>
    /// The shader with some of a material's vectors built in. Where the processor draws, it works out both sides of a branch at each pixel
    /// unless the condition is known when the shader is compiled.
    /// </summary>
    internal Shader With(Material material, params ReadOnlySpan<string> vectors)
    {
        var (settled, key) = (text, Name);
        foreach (var vector in vectors)
        {
            var value = material.GetVector(vector);
            var constant = string.Create(CultureInfo.InvariantCulture, $"const vec4 {vector} = vec4({value.X}, {value.Y}, {value.Z}, {value.W});");
            settled = settled.Replace($"uniform vec4 {vector};", constant);
            key += constant;
        }
        if (!found.TryGetValue(key, out var shader))
            found[key] = shader = new Shader(Name, settled);
        return shader!;
    }

    /// <summary>Model shaders use a different vertex layout.</summary>
    internal bool IsForModels => Name.StartsWith("Models/");

    public bool IsSupported
    {
        get
        {
            if (Window.IsOpen)
                Use();
            return !fails;
        }
    }

    /// <summary>Draws with the shader from now on and compiles it on first use.</summary>
    internal void Use()
    {
        if (program == 0)
            Compile();
        Gl.UseProgram(program);
    }

    // Values can be set while the shader is in use, also those that it does not have.
    internal void SetMatrix(in Matrix value, string name = "_Matrix") => Gl.UniformMatrix4(Locate(name), 1, true, in value.M00);

    internal void SetVectors(string name, ReadOnlySpan<Vector4> values) => Gl.Uniform4(Locate(name), MemoryMarshal.Cast<Vector4, float>(values));

    internal void SetNumber(string name, float value) => Gl.Uniform1(Locate(name), value);

    internal void SetColor(Color value) => SetVectors("_Color", [new(value.R, value.G, value.B, value.A)]);

    /// <summary>Shader animations keep running while game time is paused.</summary>
    internal void SetTimes()
    {
        SetNumber("_Time", (float)Time.RealNow);
        SetNumber("_SceneTime", (float)Time.SinceScene);
    }

    void Compile()
    {
        locations.Clear();
        program = Gl.CreateProgram();
        var (vertices, pixels) = (Compile(ShaderType.VertexShader, Shared("Vertex")), Compile(ShaderType.FragmentShader, Shared("Start") + text));
        Gl.LinkProgram(program);
        fails = Gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0;
        if (fails)
            Log.Error($"The shader {Name} does not compile: {Gl.GetShaderInfoLog(vertices)}{Gl.GetShaderInfoLog(pixels)}{Gl.GetProgramInfoLog(program)}", this);
        Gl.DeleteShader(vertices);
        Gl.DeleteShader(pixels);
    }

    uint Compile(ShaderType type, string source)
    {
        var shader = Gl.CreateShader(type);
        Gl.ShaderSource(shader, source);
        Gl.CompileShader(shader);
        Gl.AttachShader(program, shader);
        return shader;
    }

    string Shared(string part) => Read(Name[..(Name.LastIndexOf('/') + 1)] + part) ?? Read(part)!;

    /// <summary>Returns -1 for a value that the compiled shader does not use.</summary>
    internal int Locate(string name)
    {
        if (!locations.TryGetValue(name, out var location))
            locations[name] = location = Gl.GetUniformLocation(program, name);
        return location;
    }

    static string? Read(string name)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream($"Shaders/{name}.glsl");
        return stream is null ? null : Inclusion().Replace(new StreamReader(stream).ReadToEnd(), static match => Read(match.Groups[1].Value)!);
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

    /// <summary>A line in whose place another file stands.</summary>
    [GeneratedRegex(@"^#include (\S+)", RegexOptions.Multiline)]
    private static partial Regex Inclusion();

    [GeneratedRegex(@"-?(\d+\.?\d*|\.\d+)")]
    private static partial Regex Number();
}
