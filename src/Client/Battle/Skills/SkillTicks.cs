namespace Game;

/// <summary>
/// Moments of a skill, counted by the time of frames: once after a delay, or again and again within a window. What a frame
/// passes the interval by is dropped.
/// </summary>
public struct SkillTicks
{
    float timer, sinceTick;
    bool done;

    /// <summary>True in the first frame that begins with the delay passed.</summary>
    public bool FiresOnce(float delay)
    {
        if (done)
            return false;
        done = timer >= delay;
        timer += Time.Delta;
        return done;
    }

    /// <summary>The window begins after the delay and is as long as <paramref name="during"/>.</summary>
    public bool Fires(float delay, float during, float interval)
    {
        timer += Time.Delta;
        if (timer < delay || timer >= delay + during)
            return false;
        sinceTick += Time.Delta;
        if (sinceTick < interval)
            return false;
        sinceTick = 0;
        return true;
    }
}
