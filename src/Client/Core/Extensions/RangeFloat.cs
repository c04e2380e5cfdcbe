namespace QarnUtility;

public struct RangeFloat(float min, float max)
{
    public float min = min, max = max;

    /// <summary>The upper end is outside.</summary>
    public readonly bool InsideRange(float value) => min <= value && value < max;

    /// <summary>Anywhere in it, both ends included.</summary>
    public readonly float Random => RandomStream.Looks.Range(min, max);
}
