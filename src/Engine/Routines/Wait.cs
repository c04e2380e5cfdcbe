namespace Engine;

/// <summary>What a routine may yield, besides null (one frame), other routines, loads and web requests.</summary>
public static class Wait
{
    // Cached, because routines wait for the same few durations repeatedly.
    static readonly Dictionary<(float, bool), SecondsWait> known = [];

    public static readonly object? Frame = null;

    /// <summary>After layout and drawing of this frame.</summary>
    public static readonly object EndOfFrame = new();

    public static object Seconds(float gameSeconds) => Of(gameSeconds, false);
    public static object RealSeconds(float seconds) => Of(seconds, true);
    public static object Until(Func<bool> condition) => new ConditionWait(condition);

    static SecondsWait Of(float seconds, bool real)
    {
        if (!known.TryGetValue((seconds, real), out var wait))
        {
            wait = new(seconds, real);
            if (known.Count < 1000)
                known.Add((seconds, real), wait);
        }
        return wait;
    }
}
