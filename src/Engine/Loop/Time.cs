namespace Engine;

/// <summary>The clocks of the running game.</summary>
public static class Time
{
    /// <summary>
    /// The scaled frame time in seconds, capped at 1/3 before scaling. During a physics step it is the length of that step.
    /// </summary>
    public static float Delta { get; internal set; }

    /// <summary>The unscaled frame time in seconds.</summary>
    public static float RealDelta { get; internal set; }

    /// <summary>Game seconds since the start, scaled.</summary>
    public static double Now { get; internal set; }

    /// <summary>Real seconds since the start.</summary>
    public static double RealNow { get; internal set; }

    /// <summary>Game seconds since the scene was loaded.</summary>
    public static double SinceScene { get; internal set; }

    public static int Frame { get; internal set; }

    /// <summary>Counts the even steps of game time.</summary>
    public static int Step { get; internal set; }

    /// <summary>One scale for the whole game; the last writer wins.</summary>
    public static float Scale { get; set; } = 1;

    public const float PhysicsStep = .02f;

    /// <summary>The game seconds of an even step, as long as a usual frame.</summary>
    public const float EvenStep = 1 / 60f;

    internal static void Advance(float seconds)
    {
        RealDelta = seconds;
        RealNow += seconds;
        if (App.Paused)
            return;
        Delta = Math.Min(seconds, 1 / 3f) * Scale;
        Now += Delta;
        SinceScene += Delta;
        Frame++;
    }

    internal static void Reset()
    {
        Delta = RealDelta = 0;
        Now = RealNow = SinceScene = 0;
        Frame = Step = 0;
        Scale = 1;
    }
}
