namespace Engine;

public sealed class AnimationClip : Asset
{
    /// <summary>In seconds.</summary>
    public float Length { get; init; }
    public bool Loops { get; init; }
    public List<ClipEvent> Events { get; } = [];
}
