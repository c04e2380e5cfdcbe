namespace GameUI;

/// <summary>A chest in a field. It floats while it waits, and shakes when it can be opened.</summary>
public sealed class ChestEffect : Component
{
    public SceneObject goWaiting;
    public SceneObject goReady;

    public void SetReady(bool isReady)
    {
        goWaiting.Active = !isReady;
        goReady.Active = isReady;
    }
}
