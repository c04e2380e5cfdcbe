/*
 * Turns radius and height into a vertical core line with a radius around it, as Volume expects.
 */
namespace Engine;

/// <summary>Stands upright; its height includes both caps.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set => Change(ref field, value); } = .5f;
    public float Height { get; set => Change(ref field, value); } = 2;

    private protected override Volume Form(Vector3 center, Quaternion rotation, Vector3 scale)
    {
        var radius = MathF.Abs(Radius) * MathF.Max(MathF.Abs(scale.X), MathF.Abs(scale.Z));
        // Height 2 and radius .5 leave half a core of 1 - .5 = .5; a height below two radii leaves
        // a sphere.
        return new(center, rotation, new(0, MathF.Max(0, MathF.Abs(Height * scale.Y) / 2 - radius), 0), radius);
    }
}
