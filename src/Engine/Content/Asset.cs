namespace Engine;

/// <summary>A loaded resource: texture, sprite, sound, material, record.</summary>
public abstract class Asset : EngineObject
{
    /// <summary>The resource's name, without folders.</summary>
    public string Name { get; set; } = "";
}
