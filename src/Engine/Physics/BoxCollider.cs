/*
 * Passes the scaled size on as positive half extents with radius 0, the case that Volume.Cast
 * treats as a box.
 */
namespace Engine;

public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set => Change(ref field, value); } = Vector3.One;

    private protected override Volume Form(Vector3 center, Quaternion rotation, Vector3 scale) => new(center, rotation,
        new(MathF.Abs(Size.X * scale.X) / 2, MathF.Abs(Size.Y * scale.Y) / 2, MathF.Abs(Size.Z * scale.Z) / 2), 0);
}
