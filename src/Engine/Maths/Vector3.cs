/*
 * Provides the vectors for points, directions and scales in space, on which the rotations and
 * matrices work. Length and its square feed Normalized and the comparisons, and Dot and Cross give
 * the angles and axes for Quaternion and Maths. As with Vector2, == allows a small distance while
 * Equals and GetHashCode are exact.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>x right, y up, z away from the viewer. Equal means equal within 0.00001.</summary>
public struct Vector3(float x, float y, float z = 0) : IEquatable<Vector3>
{
    public float X = x, Y = y, Z = z;

    public static readonly Vector3 Zero = new(0, 0, 0), One = new(1, 1, 1);
    public static readonly Vector3 Up = new(0, 1, 0), Right = new(1, 0, 0), Forward = new(0, 0, 1);

    public readonly float Length => MathF.Sqrt(X * X + Y * Y + Z * Z);
    public readonly float LengthSquared => X * X + Y * Y + Z * Z;

    /// <summary>Length 1; the zero vector stays zero.</summary>
    public readonly Vector3 Normalized
    {
        // A vector no longer than .00001, or one with NaN in it, gives exactly Zero. Quaternion
        // relies on this to notice a missing direction.
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => Length is > 1e-5f and var length ? this / length : Zero;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector3 operator +(Vector3 a, Vector3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector3 operator -(Vector3 a, Vector3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static Vector3 operator -(Vector3 a) => new(-a.X, -a.Y, -a.Z);
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector3 operator *(Vector3 a, float f) => new(a.X * f, a.Y * f, a.Z * f);
    public static Vector3 operator *(float f, Vector3 a) => a * f;
    public static Vector3 operator /(Vector3 a, float f) => new(a.X / f, a.Y / f, a.Z / f);

    /// <summary>Nearly equal. <see cref="Equals(Vector3)"/> is exact.</summary>
    public static bool operator ==(Vector3 a, Vector3 b) => (a - b).LengthSquared < 1e-10f;
    public static bool operator !=(Vector3 a, Vector3 b) => !(a == b);

    public static float Dot(Vector3 a, Vector3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    /// <summary>
    /// Perpendicular to both, with the sine of their angle times both lengths as its length, so
    /// parallel vectors give zero. The order matters: Right with Up gives Forward, and Up with
    /// Right its opposite.
    /// </summary>
    public static Vector3 Cross(Vector3 a, Vector3 b) => new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
    /// <summary>
    /// Multiplies by component, for which Vector2 has an operator.
    /// </summary>
    public static Vector3 Scale(Vector3 a, Vector3 b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);
    public static float Distance(Vector3 a, Vector3 b) => (a - b).Length;

    public readonly bool Equals(Vector3 other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z);
    public override readonly bool Equals(object? other) => other is Vector3 v && Equals(v);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z);
    public override readonly string ToString() => $"({X}, {Y}, {Z})";
}
