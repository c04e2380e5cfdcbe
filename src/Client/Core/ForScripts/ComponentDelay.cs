/*
 * Counts frame time up to DelayTime, then switches both lists on once; disabling starts the cycle
 * afresh.
 */
namespace GameClient;

/// <summary>Keeps other components disabled for some game seconds after each activation.</summary>
public sealed class ComponentDelay : Component
{
    public float DelayTime;
    public List<Component> ComNeedDelay = [];
    public List<Collider> colliderNeedDelay = [];
    public float delayedTime;

    protected override void OnStarted() => Switch(false);

    protected override void OnFrame()
    {
        // Past the limit the lists are left alone, so other code may switch their entries without
        // being overruled each frame.
        if (delayedTime > DelayTime)
            return;
        delayedTime += Time.Delta;
        if (delayedTime > DelayTime)
            Switch(true);
    }

    protected override void OnDisabled()
    {
        delayedTime = 0;
        // Switched off here already, because OnStarted does not cover later activations.
        Switch(false);
    }

    void Switch(bool on)
    {
        foreach (var component in ComNeedDelay)
            component.Active = on;
        foreach (var collider in colliderNeedDelay)
            collider.Active = on;
    }
}
