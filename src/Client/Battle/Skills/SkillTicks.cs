namespace Game;

/// <summary>
/// A timer that fires once after a delay, or at intervals within a window. Time beyond the interval is dropped at each tick.
/// </summary>
public struct SkillTicks
{
    float timer, sinceTick;
    bool done;

    /// <summary>Returns true in the first frame that begins after the delay has passed.</summary>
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
