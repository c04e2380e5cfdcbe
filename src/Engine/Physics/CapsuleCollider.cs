namespace Engine;

/// <summary>Stands upright; its height includes both caps.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = .5f;
    public float Height { get; set; } = 2;
}
