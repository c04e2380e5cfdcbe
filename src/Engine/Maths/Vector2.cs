/*
 * Provides plane vectors with arithmetic by component and implicit conversions to and from
 * Vector3, through which Maths reuses its methods for space. The == operator allows a small
 * distance, but Equals and GetHashCode go by the exact components, so that equal keys have equal
 * hashes.
 */
namespace Engine;

/// <summary>Equal means equal within 0.00001.</summary>
public struct Vector2(float x, float y) : IEquatable<Vector2>
{
    public float X = x, Y = y;

    public static readonly Vector2 Zero = new(0, 0), One = new(1, 1), Up = new(0, 1), Right = new(1, 0);

    public readonly float Length => MathF.Sqrt(X * X + Y * Y);
    public readonly float LengthSquared => X * X + Y * Y;

    /// <summary>Length 1; the zero vector stays zero.</summary>
    public readonly Vector2 Normalized => Length is > 1e-5f and var length ? this / length : Zero;

    public static Vector2 operator +(Vector2 a, Vector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2 operator -(Vector2 a, Vector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static Vector2 operator -(Vector2 a) => new(-a.X, -a.Y);
    public static Vector2 operator *(Vector2 a, Vector2 b) => new(a.X * b.X, a.Y * b.Y);
    public static Vector2 operator *(Vector2 a, float f) => new(a.X * f, a.Y * f);
    public static Vector2 operator *(float f, Vector2 a) => a * f;
    public static Vector2 operator /(Vector2 a, float f) => new(a.X / f, a.Y / f);

    /// <summary>Nearly equal. <see cref="Equals(Vector2)"/> is exact.</summary>
    public static bool operator ==(Vector2 a, Vector2 b) => (a - b).LengthSquared < 1e-10f;
    public static bool operator !=(Vector2 a, Vector2 b) => !(a == b);

    /// <summary>
    /// Drops z without a cast in the code, so a way there and back sets z to 0.
    /// </summary>
    public static implicit operator Vector2(Vector3 v) => new(v.X, v.Y);
    public static implicit operator Vector3(Vector2 v) => new(v.X, v.Y, 0);

    public static float Dot(Vector2 a, Vector2 b) => a.X * b.X + a.Y * b.Y;
    public static float Distance(Vector2 a, Vector2 b) => (a - b).Length;

    /// <summary>
    /// Unlike ==, this finds NaN equal to NaN.
    /// </summary>
    public readonly bool Equals(Vector2 other) => X.Equals(other.X) && Y.Equals(other.Y);
    public override readonly bool Equals(object? other) => other is Vector2 v && Equals(v);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y);
    public override readonly string ToString() => $"({X}, {Y})";
}
