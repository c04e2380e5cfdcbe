namespace Engine;

/// <summary>Single-precision helpers. Blends hold their factor in 0..1; the free forms do not.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180;

    public static float Clamp01(float x) => x < 0 ? 0 : x > 1 ? 1 : x;
    public static bool Approximately(float a, float b) => throw new NotImplementedException();

    public static float Blend(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float BlendFree(float a, float b, float t) => a + (b - a) * t;
    public static float BlendAngle(float a, float b, float t) => throw new NotImplementedException();
    public static Vector2 Blend(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);
    public static Vector2 BlendFree(Vector2 a, Vector2 b, float t) => a + (b - a) * t;
    public static Vector3 Blend(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);
    public static Vector3 BlendFree(Vector3 a, Vector3 b, float t) => a + (b - a) * t;
    public static Color Blend(Color a, Color b, float t) => a + (b - a) * Clamp01(t);

    /// <summary>Component-wise, then normalised.</summary>
    public static Quaternion Blend(Quaternion a, Quaternion b, float t) => throw new NotImplementedException();

    /// <summary>Along the sphere.</summary>
    public static Quaternion BlendRound(Quaternion a, Quaternion b, float t) => throw new NotImplementedException();
    public static Vector3 BlendRound(Vector3 a, Vector3 b, float t) => throw new NotImplementedException();

    public static float MoveTowards(float from, float to, float step) => throw new NotImplementedException();
    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step) => throw new NotImplementedException();
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step) => throw new NotImplementedException();
    public static Quaternion TurnTowards(Quaternion from, Quaternion to, float degrees) => throw new NotImplementedException();

    /// <summary>The unsigned angle in degrees.</summary>
    public static float Angle(Vector3 a, Vector3 b) => throw new NotImplementedException();
    public static float Angle(Quaternion a, Quaternion b) => throw new NotImplementedException();
    public static float AngleBetween(float from, float to) => throw new NotImplementedException();
    public static Vector3 Project(Vector3 v, Vector3 onto) => throw new NotImplementedException();
    public static Vector3 ProjectOnPlane(Vector3 v, Vector3 normal) => throw new NotImplementedException();

    /// <summary>Critically damped approach; the caller keeps the velocity. Safe with a time step of 0.</summary>
    public static float Smooth(float from, float to, ref float velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null) => throw new NotImplementedException();
    public static float SmoothAngle(float from, float to, ref float velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null) => throw new NotImplementedException();
    public static Vector2 Smooth(Vector2 from, Vector2 to, ref Vector2 velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null) => throw new NotImplementedException();
    public static Vector3 Smooth(Vector3 from, Vector3 to, ref Vector3 velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null) => throw new NotImplementedException();
}
