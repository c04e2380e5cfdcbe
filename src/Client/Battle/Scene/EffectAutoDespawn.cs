namespace Game;

/// <summary>Returns an effect to its pool, or destroys it, some seconds after it was shown.</summary>
public class EffectAutoDespawn : Component
{
    public float time = 1;
    public bool destroy;

    float timer;

    protected override void OnEnabled() => timer = 0;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < time)
            return;
        if (destroy)
            Object.Destroy();
        else
            Pool.DespawnEffect(Object);
    }
}
