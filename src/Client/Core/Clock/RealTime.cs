namespace GameClient;

/// <summary>Unscaled time, for things that keep moving while the game is slowed or paused.</summary>
public static class RealTime
{
    public static float time => (float)Time.RealNow;
    public static float deltaTime => Time.RealDelta;
}
