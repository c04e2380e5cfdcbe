namespace Game;

/// <summary>Makes a skill stronger with each use that reaches a character, regardless of the number of hits.</summary>
sealed class Growth
{
    float level = -1;
    bool counted;

    public void BeginUse() => counted = false;

    /// <summary>Returns the factor of this hit, which is 1 in the first use.</summary>
    /// <param name="percent">The growth per level.</param>
    /// <param name="most">The highest level; 0 means no limit.</param>
    public float Next(float percent, float most = 0)
    {
        if (!counted && (most <= 0 || level < most))
            level++;
        counted = true;
        return 1 + percent * level * .01f;
    }
}
