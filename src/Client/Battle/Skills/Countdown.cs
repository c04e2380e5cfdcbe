namespace Game;

/// <summary>A one-shot timer in game time, which its owner polls in every frame.</summary>
public record struct Countdown
{
    double end;
    bool runs;

    /// <summary>The remaining seconds; 0 when it doesn't run.</summary>
    public readonly float Left => runs ? (float)(end - Time.Now) : 0;

    public void Start(float seconds) => (end, runs) = (Time.Now + seconds, true);

    /// <summary>Returns true once, when the time is up.</summary>
    public bool Ends()
    {
        if (!runs || Time.Now < end)
            return false;
        runs = false;
        return true;
    }
}
