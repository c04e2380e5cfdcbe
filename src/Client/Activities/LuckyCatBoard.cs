namespace GameUI;

public static class LuckyCatBoard
{
    /// <summary>Seconds since the digits began to roll; large before the first time.</summary>
    public static float time = 1000;
}
