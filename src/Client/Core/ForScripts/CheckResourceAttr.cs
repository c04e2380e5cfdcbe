namespace GameClient;

/// <summary>A text that names a resource below this path.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CheckResourceAttr(string path) : Attribute
{
    public const string skillPath = "skill/", effectPath = "effect/", hudPath = "hud/", heroPath = "hero/";

    public string path { get; } = path;
}
