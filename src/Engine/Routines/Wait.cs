namespace Engine;

/// <summary>What a routine may yield, besides null (one frame), other routines, loads and web requests.</summary>
public static class Wait
{
    public static readonly object? Frame = null;

    /// <summary>After layout and drawing of this frame.</summary>
    public static readonly object EndOfFrame = new();

    public static object Seconds(float gameSeconds) => new SecondsWait(gameSeconds, Real: false);
    public static object RealSeconds(float seconds) => new SecondsWait(seconds, Real: true);
    public static object Until(Func<bool> condition) => new ConditionWait(condition);
}
