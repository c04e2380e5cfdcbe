namespace Tz4;

/// <summary>Measures the wall-clock time since the component was last enabled.</summary>
public sealed class SystemTimer : Component
{
    public static DateTime StartTime { get; private set; }

    protected override void OnEnabled() => ResetStartTime();

    public static void ResetStartTime() => StartTime = App.LocalNow;
    public static TimeSpan ReturnTimeSpan() => App.LocalNow - StartTime;
}
