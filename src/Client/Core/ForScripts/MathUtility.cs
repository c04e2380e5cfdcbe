namespace QarnUtility;

/// <summary>
/// Moves at an even pace: called once a frame with the same <c>timer</c>, it reaches <c>to</c> after <c>time</c> game seconds.
/// </summary>
public static class MathUtility
{
    public static Vector3 UniformLerp(Vector3 from, Vector3 to, ref float timer, float time) => Maths.Blend(from, to, Step(ref timer, time));
    public static float UniformLerp(float from, float to, ref float timer, float time) => Maths.Blend(from, to, Step(ref timer, time));
    public static Quaternion UniformLerp(Quaternion from, Quaternion to, ref float timer, float time) => Maths.Blend(from, to, Step(ref timer, time));

    static float Step(ref float timer, float time) => (timer += Time.Delta) / time;
}
