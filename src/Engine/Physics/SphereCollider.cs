namespace Engine;

public sealed class SphereCollider : Collider
{
    public float Radius { get; set; } = .5f;
}
