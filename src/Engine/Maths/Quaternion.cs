namespace Engine;

/// <summary>A rotation. Angles are degrees: roll (z) first, then pitch (x), then yaw (y).</summary>
public struct Quaternion(float x, float y, float z, float w) : IEquatable<Quaternion>
{
    public float X = x, Y = y, Z = z, W = w;

    public static readonly Quaternion Identity = new(0, 0, 0, 1);

    public readonly Vector3 Angles => throw new NotImplementedException();

    public static Quaternion FromAngles(float pitch, float yaw, float roll) => throw new NotImplementedException();
    public static Quaternion FromAngles(Vector3 degrees) => FromAngles(degrees.X, degrees.Y, degrees.Z);
    public static Quaternion Around(Vector3 axis, float degrees) => throw new NotImplementedException();
    public static Quaternion Looking(Vector3 forward, Vector3? up = null) => throw new NotImplementedException();
    public static Quaternion Between(Vector3 from, Vector3 to) => throw new NotImplementedException();
    public static Quaternion Inverse(Quaternion q) => throw new NotImplementedException();

    public static Quaternion operator *(Quaternion a, Quaternion b) => throw new NotImplementedException();
    public static Vector3 operator *(Quaternion q, Vector3 v) => throw new NotImplementedException();
    public static bool operator ==(Quaternion a, Quaternion b) => throw new NotImplementedException();
    public static bool operator !=(Quaternion a, Quaternion b) => !(a == b);

    public readonly bool Equals(Quaternion other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z) && W.Equals(other.W);
    public override readonly bool Equals(object? other) => other is Quaternion q && Equals(q);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z, W);
    public override readonly string ToString() => $"({X}, {Y}, {Z}, {W})";
}
