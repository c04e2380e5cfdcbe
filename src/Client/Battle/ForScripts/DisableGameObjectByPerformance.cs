namespace Game;

/// <summary>Shows its object only on weak machines, or only on strong ones.</summary>
public class DisableGameObjectByPerformance : Component
{
    /// <summary>The threshold score. A machine with exactly this score always shows the object.</summary>
    public int disableScore = 50;
    public bool disableWhenSmaller = true;

    protected override void OnEnabled()
    {
        if (disableWhenSmaller ? DeviceLevel.Score < disableScore : DeviceLevel.Score > disableScore)
            Object.Active = false;
    }
}
