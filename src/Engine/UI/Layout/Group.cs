namespace Engine;

/// <summary>Alpha, usability and hits of a whole branch.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set; } = 1;
    public bool Usable { get; set; } = true;
    public bool TakesHits { get; set; } = true;
    public bool IgnoreParents { get; set; }
}
