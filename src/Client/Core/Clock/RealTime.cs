namespace GameClient;

/// <summary>Time for what moves on while the game is slowed down or stands still.</summary>
public static class RealTime
{
    public static float time => (float)Time.RealNow;
    public static float deltaTime => Time.RealDelta;
}
