namespace Engine;

/// <summary>A sound as loaded; known by its length even without a sound device.</summary>
public sealed class Sound : Asset
{
    internal Sound() { }

    /// <summary>In seconds.</summary>
    public float Length { get; internal set; }
}
