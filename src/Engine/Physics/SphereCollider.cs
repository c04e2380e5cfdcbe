namespace Engine;

/// <summary>The radius is scaled by the largest component of the object's scale.</summary>
public sealed class SphereCollider : Collider
{
    public float Radius { get; set => Change(ref field, value); } = .5f;

    private protected override Volume Form(Vector3 center, Quaternion rotation, Vector3 scale) => new(center, rotation, Vector3.Zero,
        MathF.Abs(Radius) * MathF.Max(MathF.Abs(scale.X), MathF.Max(MathF.Abs(scale.Y), MathF.Abs(scale.Z))));
}
