namespace Engine;

/// <summary>Where a piece of a template was written, and what the names in its references mean.</summary>
sealed class TemplateOrigin(string file, Dictionary<string, SceneObject?>? names = null, int depth = 0)
{
    public string File => file;

    /// <summary>How many templates it is placed in.</summary>
    public int Depth => depth;

    /// <summary>The objects of the template by name; none for a name that several have.</summary>
    public Dictionary<string, SceneObject?> Names { get; } = names ?? [];
}
