namespace Engine;

/// <summary>The file that an element comes from and the scope in which its references resolve.</summary>
sealed class TemplateOrigin(string file, Dictionary<string, SceneObject?>? names = null, int depth = 0)
{
    public string File => file;

    /// <summary>The nesting depth of included templates.</summary>
    public int Depth => depth;

    /// <summary>The template's objects by name. An ambiguous name maps to null.</summary>
    public Dictionary<string, SceneObject?> Names { get; } = names ?? [];
}
