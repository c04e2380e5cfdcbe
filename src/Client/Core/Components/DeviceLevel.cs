namespace GameClient;

/// <summary>The performance score of the machine. Effects that need more stay hidden.</summary>
public static class DeviceLevel
{
    public static int Score { get; private set; } = 100;

    /// <summary>Rates the machine as weak.</summary>
    public static void CalcDeviceScore() => Score = 20;
}
