/*
 * Gathers the stateless helpers for blending, stepping, angles and damping that the curves,
 * gradients and rotations build on. Blends take a share of the way, the towards methods a largest
 * step, and the Smooth methods a velocity that the caller must hand back in the next frame.
 * Versions for Vector2 go through those for Vector3, and turns by a limited angle end in
 * BlendRound. Angles are in degrees, and rotations are expected to have length 1.
 */
namespace Engine;

/// <summary>Single-precision maths. The blend functions clamp their factor to 0..1, except for the free variants.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180;

    public static float Clamp01(float x) => x < 0 ? 0 : x > 1 ? 1 : x;

    /// <summary>Equal within a millionth of their size.</summary>
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);

    /// <summary>
    /// Smoothstep from 0 at <paramref name="from"/> to 1 at <paramref name="to"/>. The bounds may be in either order.
    /// </summary>
    public static float Step(float from, float to, float x)
    {
        // With falling bounds both differences change sign: from 10 to 0, 2.5 gives .75, and the
        // result is .84375.
        x = Clamp01((x - from) / (to - from));
        return x * x * (3 - 2 * x);
    }

    /// <summary>The remainder of a division, never negative.</summary>
    public static float Repeat(float x, float length) => x - MathF.Floor(x / length) * length;

    public static float Blend(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float BlendFree(float a, float b, float t) => a + (b - a) * t;
    public static Vector2 Blend(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);
    public static Vector2 BlendFree(Vector2 a, Vector2 b, float t) => a + (b - a) * t;
    public static Vector3 Blend(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);
    public static Vector3 BlendFree(Vector3 a, Vector3 b, float t) => a + (b - a) * t;
    public static Color Blend(Color a, Color b, float t) => a + (b - a) * Clamp01(t);

    /// <summary>Blends angles in degrees along the shorter arc.</summary>
    public static float BlendAngle(float a, float b, float t) => a + AngleBetween(a, b) * Clamp01(t);

    /// <summary>Component-wise, then normalised.</summary>
    public static Quaternion Blend(Quaternion a, Quaternion b, float t)
    {
        t = Clamp01(t);
        // A quaternion and its negative are the same rotation. With a negative dot product, b is
        // subtracted to take the shorter arc, and the sum is brought back to length 1.
        return Sum(a, 1 - t, b, Quaternion.Dot(a, b) < 0 ? -t : t).Normalized;
    }

    /// <summary>Spherical interpolation.</summary>
    public static Quaternion BlendRound(Quaternion a, Quaternion b, float t)
    {
        var dot = Quaternion.Dot(a, b);
        if (MathF.Abs(dot) > .9995f) // For nearly equal rotations the sine below would be close to zero.
            return Blend(a, b, t);
        t = Clamp01(t);
        // This is half the angle between the rotations. For a turn of 90 degrees it is 45, and
        // halfway both weights are sin 22.5 / sin 45 = .541, which keeps the length at 1.
        var angle = MathF.Acos(MathF.Abs(dot));
        var sin = MathF.Sin(angle);
        var toB = MathF.Sin(t * angle) / sin;
        return Sum(a, MathF.Sin((1 - t) * angle) / sin, b, dot < 0 ? -toB : toB);
    }

    /// <summary>Spherical interpolation of the direction, linear interpolation of the length.</summary>
    public static Vector3 BlendRound(Vector3 a, Vector3 b, float t)
    {
        t = Clamp01(t);
        float lengthA = a.Length, lengthB = b.Length;
        // A vector this short has no usable direction to turn, so the blend is a straight line.
        if (lengthA < 1e-5f || lengthB < 1e-5f)
            return BlendFree(a, b, t);
        var turn = BlendRound(Quaternion.Identity, Quaternion.Between(a, b), t);
        return turn * (a / lengthA) * BlendFree(lengthA, lengthB, t);
    }

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    /// <summary>
    /// The casts choose the Vector3 overload; without them the method would call itself.
    /// </summary>
    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step) => MoveTowards((Vector3)from, (Vector3)to, step);

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var way = to - from;
        var length = way.Length;
        // The test for 0 keeps a negative step, which leads away from the target, from dividing by
        // 0.
        return length == 0 || length <= step ? to : from + way * (step / length);
    }

    public static Quaternion TurnTowards(Quaternion from, Quaternion to, float degrees)
    {
        var angle = Angle(from, to);
        // The share is clamped in BlendRound, so the turn stops at its target. With 90 degrees to
        // go, a step of 30 gives a third.
        return angle == 0 ? to : BlendRound(from, to, degrees / angle);
    }

    /// <summary>The unsigned angle in degrees.</summary>
    public static float Angle(Vector3 a, Vector3 b) =>
        MathF.Atan2(Vector3.Cross(a, b).Length, Vector3.Dot(a, b)) / ToRadians;

    /// <summary>The unsigned angle in degrees by which one rotation differs from another.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        var turn = Quaternion.Inverse(a) * b;
        // The absolute value makes a quaternion and its negative give the same angle, from 0 to
        // 180.
        return 2 * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length, MathF.Abs(turn.W)) / ToRadians;
    }

    /// <summary>The signed shortest difference between two angles, in (-180, 180] degrees.</summary>
    public static float AngleBetween(float from, float to)
    {
        // From 350 to 10, -340 repeats to 20. From 10 to 350, 340 is over 180 and becomes -20.
        var way = Repeat(to - from, 360);
        return way > 180 ? way - 360 : way;
    }

    /// <summary>
    /// The direction may have any length, as its square is divided out. One shorter than about a
    /// millionth gives zero, and ProjectOnPlane then returns its vector unchanged.
    /// </summary>
    public static Vector3 Project(Vector3 v, Vector3 onto) =>
        onto.LengthSquared is > 1e-12f and var squared ? onto * (Vector3.Dot(v, onto) / squared) : Vector3.Zero;

    public static Vector3 ProjectOnPlane(Vector3 v, Vector3 normal) => v - Project(v, normal);

    /// <summary>
    /// Critically damped approach over about <paramref name="time"/> seconds; the caller keeps the velocity. The step is this
    /// frame's time unless given, and may be 0.
    /// </summary>
    public static float Smooth(float from, float to, ref float velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null)
    {
        var seconds = step ?? Time.Delta;
        if (seconds <= 0)
            return from;
        time = MathF.Max(time, ShortestTime);
        var (omega, fade) = Damping(time, seconds);
        // Limiting the distance limits the speed: the approach heads for a nearer target, from -
        // way, until the real one is within reach.
        var way = Math.Clamp(from - to, -maxSpeed * time, maxSpeed * time);
        var push = (velocity + omega * way) * seconds;
        velocity = (velocity - omega * push) * fade;
        var result = from - way + (way + push) * fade;
        // A result past the target is replaced by the target, and the velocity cleared, so that it
        // doesn't swing back. If it started at the target, the velocity may still carry it away.
        if (from < to ? result <= to : from > to ? result >= to : true)
            return result;
        velocity = 0;
        return to;
    }

    /// <summary>
    /// The target is counted on from the start, so the result can leave 0 to 360: from 350 to 10 it
    /// heads for 370.
    /// </summary>
    public static float SmoothAngle(float from, float to, ref float velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null) =>
        Smooth(from, from + AngleBetween(from, to), ref velocity, time, maxSpeed, step);

    public static Vector2 Smooth(Vector2 from, Vector2 to, ref Vector2 velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null)
    {
        Vector3 speed = velocity;
        var result = Smooth((Vector3)from, (Vector3)to, ref speed, time, maxSpeed, step);
        velocity = speed;
        return result;
    }

    public static Vector3 Smooth(Vector3 from, Vector3 to, ref Vector3 velocity, float time, float maxSpeed = float.PositiveInfinity, float? step = null)
    {
        var seconds = step ?? Time.Delta;
        if (seconds <= 0)
            return from;
        time = MathF.Max(time, ShortestTime);
        var (omega, fade) = Damping(time, seconds);
        var way = from - to;
        // The length is limited as a whole, which keeps the direction; limiting the components
        // would bend it.
        if (way.Length is var length && length > maxSpeed * time)
            way *= maxSpeed * time / length;
        var push = (velocity + omega * way) * seconds;
        velocity = (velocity - omega * push) * fade;
        var result = from - way + (way + push) * fade;
        // The dot product is positive once the result is beyond the plane through the target,
        // across the way to it.
        if (Vector3.Dot(to - from, result - to) <= 0)
            return result;
        velocity = Vector3.Zero;
        return to;
    }

    /// <summary>
    /// Keeps Damping from dividing by 0 when a caller wants no delay.
    /// </summary>
    const float ShortestTime = .0001f;

    static (float Omega, float Fade) Damping(float time, float seconds)
    {
        var omega = 2 / time;
        var k = omega * seconds;
        // A polynomial in place of e to the -k. For a time of .5 and a step of .1, k is .4 and
        // both give about .670.
        return (omega, 1 / (1 + k + .48f * k * k + .235f * k * k * k));
    }

    static Quaternion Sum(Quaternion a, float f, Quaternion b, float g) =>
        new(a.X * f + b.X * g, a.Y * f + b.Y * g, a.Z * f + b.Z * g, a.W * f + b.W * g);
}
