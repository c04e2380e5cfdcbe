namespace Game;

/// <summary>Makes a copy of a skill stronger with each use that reaches somebody, whatever the number of hits.</summary>
sealed class Growth
{
    float level = -1;
    bool counted;

    public void BeginUse() => counted = false;

    /// <summary>The factor of this hit: 1 in the first use.</summary>
    /// <param name="percent">More for each level.</param>
    /// <param name="most">The last level; 0 for none.</param>
    public float Next(float percent, float most = 0)
    {
        if (!counted && (most <= 0 || level < most))
            level++;
        counted = true;
        return 1 + percent * level * .01f;
    }
}
