namespace Game;

/// <summary>Game seconds until something happens once; asked in every frame.</summary>
public struct Countdown
{
    double end;
    bool runs;

    public void Start(float seconds) => (end, runs) = (Time.Now + seconds, true);

    /// <summary>True once, when the time is up.</summary>
    public bool Ends()
    {
        if (!runs || Time.Now < end)
            return false;
        runs = false;
        return true;
    }
}
