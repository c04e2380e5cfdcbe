namespace GameClient;

/// <summary>Deactivates its object some game seconds after each activation.</summary>
public sealed class DisableAfterTime : Component
{
    /// <summary>0 for never.</summary>
    public float Time;
    public float usedTime;

    protected override void OnEnabled() => usedTime = 0;

    protected override void OnFrame()
    {
        if (Time <= 0)
            return;
        usedTime += Engine.Time.Delta;
        if (usedTime >= Time)
            Object.Active = false;
    }

    protected override void OnDisabled() => Object.Active = false;
}
