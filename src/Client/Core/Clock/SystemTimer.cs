namespace Tz4;

/// <summary>The time on the player's clock since this was last shown.</summary>
public sealed class SystemTimer : Component
{
    public static DateTime StartTime { get; private set; }

    protected override void OnEnabled() => ResetStartTime();

    public static void ResetStartTime() => StartTime = App.LocalNow;
    public static TimeSpan ReturnTimeSpan() => App.LocalNow - StartTime;
}
