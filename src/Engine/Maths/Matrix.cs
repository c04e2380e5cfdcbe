namespace Engine;

/// <summary>A 4 × 4 matrix for column vectors: M03 M13 M23 hold the translation, <c>a * b</c> does b first.</summary>
public struct Matrix
{
    public float M00, M01, M02, M03, M10, M11, M12, M13, M20, M21, M22, M23, M30, M31, M32, M33;

    public static readonly Matrix Identity = new() { M00 = 1, M11 = 1, M22 = 1, M33 = 1 };

    public static Matrix Of(Vector3 position, Quaternion rotation, Vector3 scale) => throw new NotImplementedException();
    public static Matrix Perspective(float fieldOfView, float aspect, float near, float far) => throw new NotImplementedException();
    public static Matrix Orthographic(float left, float right, float bottom, float top, float near, float far) => throw new NotImplementedException();
    public readonly Matrix Inverse => throw new NotImplementedException();

    public static Matrix operator *(in Matrix a, in Matrix b) => throw new NotImplementedException();

    /// <summary>The point with translation, without dividing by w.</summary>
    public readonly Vector3 Point(Vector3 p) => throw new NotImplementedException();
    public readonly Vector3 Direction(Vector3 d) => throw new NotImplementedException();

    /// <summary>The point through a projection, divided by w.</summary>
    public readonly Vector3 Project(Vector3 p) => throw new NotImplementedException();
}
