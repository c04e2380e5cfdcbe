/*
 * Stores rotations as quaternions and converts them from and to angles, axes and directions. The
 * formulas for turning, inverting and comparing expect length 1, which the factory methods give up
 * to rounding; Normalized restores it after sums. Looking builds three perpendicular axes and
 * reads the quaternion from them, and falls back on Between when up gives no sideways axis. The ==
 * operator tolerates small differences, while Equals and the hash code use the exact components.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A rotation. Angles are degrees: roll (z) first, then pitch (x), then yaw (y). Equality is approximate.</summary>
public struct Quaternion(float x, float y, float z, float w) : IEquatable<Quaternion>
{
    /// <summary>
    /// A default value has four zeros and is no rotation, unlike Identity; Normalized turns it into
    /// one.
    /// </summary>
    public float X = x, Y = y, Z = z, W = w;

    public static readonly Quaternion Identity = new(0, 0, 0, 1);

    /// <summary>Pitch, yaw and roll, each from 0 up to 360.</summary>
    public readonly Vector3 Angles
    {
        get
        {
            var sinPitch = 2 * (W * X - Y * Z);
            // This also keeps values that rounding took past 1 away from Asin, which would give
            // NaN. The whole turn about the shared axis is reported as yaw.
            if (MathF.Abs(sinPitch) > .9999995f) // Looking straight up or down, yaw and roll share an axis.
                return new(MathF.Sign(sinPitch) > 0 ? 90 : 270, Degrees(MathF.Atan2(2 * (W * Y - X * Z), 1 - 2 * (Y * Y + Z * Z))), 0);
            return new(
                Degrees(MathF.Asin(sinPitch)),
                Degrees(MathF.Atan2(2 * (X * Z + W * Y), 1 - 2 * (X * X + Y * Y))),
                Degrees(MathF.Atan2(2 * (X * Y + W * Z), 1 - 2 * (X * X + Z * Z))));
        }
    }

    public static Quaternion FromAngles(float pitch, float yaw, float roll)
    {
        // A quaternion holds half angles: a pitch of 90 alone gives sine and cosine of 45, so X
        // and W are .707.
        var (sx, cx) = MathF.SinCos(pitch * Maths.ToRadians / 2);
        var (sy, cy) = MathF.SinCos(yaw * Maths.ToRadians / 2);
        var (sz, cz) = MathF.SinCos(roll * Maths.ToRadians / 2);
        return new(
            cy * sx * cz + sy * cx * sz,
            sy * cx * cz - cy * sx * sz,
            cy * cx * sz - sy * sx * cz,
            cy * cx * cz + sy * sx * sz);
    }

    public static Quaternion FromAngles(Vector3 degrees) => FromAngles(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion Around(Vector3 axis, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians / 2);
        var unit = axis.Normalized;
        // Without an axis there is nothing to turn around.
        return unit == Vector3.Zero ? Identity : new(unit.X * sin, unit.Y * sin, unit.Z * sin, cos);
    }

    /// <summary>Turns the z axis to <paramref name="forward"/> and the y axis as near to <paramref name="up"/> as it can be.</summary>
    public static Quaternion Looking(Vector3 forward, Vector3? up = null)
    {
        var z = forward.Normalized;
        if (z == Vector3.Zero)
            return Identity;
        // Zero if forward runs along up, which then can't say how to roll.
        var x = Vector3.Cross(up ?? Vector3.Up, z).Normalized;
        if (x == Vector3.Zero)
            return Between(Vector3.Forward, z);
        var y = Vector3.Cross(z, x);

        // Dividing by the largest component avoids losing precision.
        var trace = x.X + y.Y + z.Z;
        // In the four cases s is four times the component that becomes s / 4. Without a turn the
        // trace is 3, s is 4 and W is 1.
        if (trace > 0)
        {
            var s = MathF.Sqrt(trace + 1) * 2;
            return new((y.Z - z.Y) / s, (z.X - x.Z) / s, (x.Y - y.X) / s, s / 4);
        }
        if (x.X >= y.Y && x.X >= z.Z)
        {
            var s = MathF.Sqrt(1 + x.X - y.Y - z.Z) * 2;
            return new(s / 4, (y.X + x.Y) / s, (z.X + x.Z) / s, (y.Z - z.Y) / s);
        }
        if (y.Y >= z.Z)
        {
            var s = MathF.Sqrt(1 + y.Y - x.X - z.Z) * 2;
            return new((y.X + x.Y) / s, s / 4, (z.Y + y.Z) / s, (z.X - x.Z) / s);
        }
        else
        {
            var s = MathF.Sqrt(1 + z.Z - x.X - y.Y) * 2;
            return new((z.X + x.Z) / s, (z.Y + y.Z) / s, s / 4, (x.Y - y.X) / s);
        }
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        Vector3 a = from.Normalized, b = to.Normalized;
        var dot = Vector3.Dot(a, b);
        // The axis and 1 + dot would both be near 0 here. The helper axis changes when a is close
        // to x, so that the cross product doesn't vanish.
        if (dot < -.999999f) // For opposite directions any perpendicular axis will do.
            return Around(Vector3.Cross(MathF.Abs(a.X) < .9f ? Vector3.Right : Vector3.Up, a), 180);
        var axis = Vector3.Cross(a, b);
        // The parts are the sine and 1 + cosine of the angle, whose ratio is the tangent of its
        // half. At 90 degrees both are 1, and normalised .707. A zero direction gives Identity.
        return new Quaternion(axis.X, axis.Y, axis.Z, 1 + dot).Normalized;
    }

    /// <summary>
    /// Negating the axis undoes the turn only at length 1; otherwise the product with q isn't
    /// Identity.
    /// </summary>
    public static Quaternion Inverse(Quaternion q) => new(-q.X, -q.Y, -q.Z, q.W);

    public static float Dot(Quaternion a, Quaternion b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z + a.W * b.W;

    /// <summary>A zero quaternion becomes <see cref="Identity"/>.</summary>
    public readonly Quaternion Normalized
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            var length = MathF.Sqrt(Dot(this, this));
            return length < 1e-6f ? Identity : new(X / length, Y / length, Z / length, W / length);
        }
    }

    /// <summary>Does <paramref name="b"/> first.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Quaternion operator *(Quaternion a, Quaternion b) => new(
        a.W * b.X + a.X * b.W + a.Y * b.Z - a.Z * b.Y,
        a.W * b.Y + a.Y * b.W + a.Z * b.X - a.X * b.Z,
        a.W * b.Z + a.Z * b.W + a.X * b.Y - a.Y * b.X,
        a.W * b.W - a.X * b.X - a.Y * b.Y - a.Z * b.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector3 operator *(Quaternion q, Vector3 v)
    {
        var axis = new Vector3(q.X, q.Y, q.Z);
        var turned = 2 * Vector3.Cross(axis, v);
        return v + turned * q.W + Vector3.Cross(axis, turned);
    }

    /// <summary>
    /// Rotations less than about .16 degrees apart count as equal. A quaternion and its negative
    /// don't, though they turn alike.
    /// </summary>
    public static bool operator ==(Quaternion a, Quaternion b) => Dot(a, b) > .999999f;
    public static bool operator !=(Quaternion a, Quaternion b) => !(a == b);

    static float Degrees(float radians)
    {
        var degrees = radians / Maths.ToRadians;
        // Rounding just below 0 gives 0 and not nearly 360, while -30 becomes 330.
        return degrees < -.0001f ? degrees + 360 : MathF.Max(degrees, 0);
    }

    public readonly bool Equals(Quaternion other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z) && W.Equals(other.W);
    public override readonly bool Equals(object? other) => other is Quaternion q && Equals(q);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z, W);
    public override readonly string ToString() => $"({X}, {Y}, {Z}, {W})";
}
