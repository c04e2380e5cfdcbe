namespace QarnUtility;

public struct RangeFloat(float min, float max)
{
    public float min = min, max = max;

    /// <summary>The upper end is excluded.</summary>
    public readonly bool InsideRange(float value) => min <= value && value < max;

    /// <summary>A random value in the range, both ends included.</summary>
    public readonly float Random => RandomStream.Looks.Range(min, max);
}
