/*
 * Stores just the scene time of the last start and subtracts it from the current one on request,
 * so nothing has to run per frame.
 */
namespace Tz4;

/// <summary>A cooldown in scene time.</summary>
public sealed class CDTimer
{
    /// <summary>
    /// With a start this far back, cooldowns up to 10000 seconds count as over.
    /// </summary>
    const float Never = -10000;

    public float cdTime;
    public float startTime = Never;

    public CDTimer(float cdTime, bool isCoolingDownAtTheBegining)
    {
        this.cdTime = cdTime;
        if (isCoolingDownAtTheBegining)
            EnterCoolingDown();
    }

    public void EnterCoolingDown() => startTime = (float)Time.SinceScene;
    public bool IsCoolingDown() => TimeSinceEnterCoolingDown() < cdTime;
    public float TimeSinceEnterCoolingDown() => (float)Time.SinceScene - startTime;

    /// <summary>The result is negative once the cooldown is over.</summary>
    public float RemainingCoolingDownTime() => cdTime - TimeSinceEnterCoolingDown();
    public void Reset() => startTime = Never;
}
