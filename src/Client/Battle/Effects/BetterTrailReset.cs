namespace Game;

/// <summary>Restarts a trail each time it is shown.</summary>
public class BetterTrailReset : Component
{
    public Trail trail;

    protected override void OnEnabled()
    {
        trail.Clear();
        trail.Emits = true;
    }
}
