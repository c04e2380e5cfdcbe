using Matrix4x4 = System.Numerics.Matrix4x4;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A 4 × 4 matrix for column vectors: M03 M13 M23 hold the translation, <c>a * b</c> does b first.</summary>
public struct Matrix
{
    public float M00, M01, M02, M03, M10, M11, M12, M13, M20, M21, M22, M23, M30, M31, M32, M33;

    public static readonly Matrix Identity = new() { M00 = 1, M11 = 1, M22 = 1, M33 = 1 };

    /// <summary>Scales, then turns, then moves.</summary>
    public static Matrix Of(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        float x = rotation.X, y = rotation.Y, z = rotation.Z, w = rotation.W;
        return new()
        {
            M00 = (1 - 2 * (y * y + z * z)) * scale.X, M01 = 2 * (x * y - w * z) * scale.Y, M02 = 2 * (x * z + w * y) * scale.Z, M03 = position.X,
            M10 = 2 * (x * y + w * z) * scale.X, M11 = (1 - 2 * (x * x + z * z)) * scale.Y, M12 = 2 * (y * z - w * x) * scale.Z, M13 = position.Y,
            M20 = 2 * (x * z - w * y) * scale.X, M21 = 2 * (y * z + w * x) * scale.Y, M22 = (1 - 2 * (x * x + y * y)) * scale.Z, M23 = position.Z,
            M33 = 1,
        };
    }

    /// <summary>Moves the origin to a point, and the ends of the axes to these ways from there.</summary>
    public static Matrix Of(Vector3 position, Vector3 x, Vector3 y, Vector3 z) => new()
    {
        M00 = x.X, M01 = y.X, M02 = z.X, M03 = position.X,
        M10 = x.Y, M11 = y.Y, M12 = z.Y, M13 = position.Y,
        M20 = x.Z, M21 = y.Z, M22 = z.Z, M23 = position.Z,
        M33 = 1,
    };

    /// <summary>Projects view space, with z pointing away from the eye, to OpenGL clip space. The field of view is vertical.</summary>
    public static Matrix Perspective(float fieldOfView, float aspect, float near, float far)
    {
        var height = 1 / MathF.Tan(fieldOfView * Maths.ToRadians / 2);
        return new()
        {
            M00 = height / aspect, M11 = height, M22 = (far + near) / (far - near), M23 = -2 * far * near / (far - near), M32 = 1,
        };
    }

    /// <inheritdoc cref="Perspective"/>
    public static Matrix Orthographic(float left, float right, float bottom, float top, float near, float far) => new()
    {
        M00 = 2 / (right - left), M03 = -(right + left) / (right - left),
        M11 = 2 / (top - bottom), M13 = -(top + bottom) / (top - bottom),
        M22 = 2 / (far - near), M23 = -(far + near) / (far - near),
        M33 = 1,
    };

    /// <summary>All zeros if the matrix is singular, as with a scale of 0.</summary>
    public readonly Matrix Inverse => Matrix4x4.Invert(Fast(this), out var inverse) ? Unsafe.BitCast<Matrix4x4, Matrix>(inverse) : default;

    public static Matrix operator *(in Matrix a, in Matrix b) => Unsafe.BitCast<Matrix4x4, Matrix>(Fast(a) * Fast(b));

    /// <summary>Transforms a point without dividing by w.</summary>
    public readonly Vector3 Point(Vector3 p) => new(
        M00 * p.X + M01 * p.Y + M02 * p.Z + M03,
        M10 * p.X + M11 * p.Y + M12 * p.Z + M13,
        M20 * p.X + M21 * p.Y + M22 * p.Z + M23);

    public readonly Vector3 Direction(Vector3 d) => new(
        M00 * d.X + M01 * d.Y + M02 * d.Z,
        M10 * d.X + M11 * d.Y + M12 * d.Z,
        M20 * d.X + M21 * d.Y + M22 * d.Z);

    /// <summary>Transforms a point and divides by w.</summary>
    public readonly Vector3 Project(Vector3 p) => Point(p) / (M30 * p.X + M31 * p.Y + M32 * p.Z + M33);

    static Matrix4x4 Fast(in Matrix m) => Unsafe.BitCast<Matrix, Matrix4x4>(m);
}
